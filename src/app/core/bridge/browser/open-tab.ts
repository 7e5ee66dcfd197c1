/** The browser's own way to open a page, kept before the app puts the in-app browser in its place. */
const open = window.open.bind(window);

export const openTab = (url: string): void => void open(url, '_blank');
