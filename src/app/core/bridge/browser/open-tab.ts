/** The original `window.open`, saved before the app replaces it with the in-app browser. */
const open = window.open.bind(window);

export function openTab(url: string): void {
  const tab = open(url, '_blank');
  // Through its opener, the other site could replace the app.
  if (tab) tab.opener = null;
}
