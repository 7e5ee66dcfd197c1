/** The browser's own way to open a page, kept before the app puts the in-app browser in its place. */
const open = window.open.bind(window);

export function openTab(url: string): void {
  const tab = open(url, '_blank');
  // Through its opener, the other site could replace the app.
  if (tab) tab.opener = null;
}
