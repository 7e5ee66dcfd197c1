/** A phone's web view hands a link to another site to the phone's browser; a tab would replace the app with it. */
export function openOutsideLinksInTabs(): void {
  // Every start of the app asks for it: the same listener is only added once.
  document.addEventListener('click', retarget, { capture: true });
}

function retarget({ target }: Event): void {
  const link = target instanceof Element ? target.closest('a') : null;
  if (link?.protocol.startsWith('http') && link.origin !== location.origin) link.target = '_blank';
}
