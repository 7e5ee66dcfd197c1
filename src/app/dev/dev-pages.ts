/** A deployment has no pages for developers. Local builds put dev-pages.local.ts in the place of this file. */
export const openDevPage = (): boolean => false;
