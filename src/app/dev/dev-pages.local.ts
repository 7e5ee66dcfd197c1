/** Whether the address asks for a page for developers: then the app does not start. */
export function openDevPage(): boolean {
  if (!window.location.pathname.startsWith('/dev/gallery')) return false;
  void import('./gallery/start').then(({ startGallery }) => startGallery());
  return true;
}
