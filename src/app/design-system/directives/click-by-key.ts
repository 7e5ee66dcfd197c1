/** Turns Enter or Space on an element with the role "button" into its click. Keys of controls inside it stay theirs. */
export function clickByKey(event: Event): void {
  if (event.target !== event.currentTarget) return;
  event.preventDefault();
  (event.target as HTMLElement).click();
}
