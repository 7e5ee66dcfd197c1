/*
 * What only developers and tests get. A deployment has none of it: local builds put dev-pages.local.ts in the place of
 * this file.
 */
export const openDevPage = (): boolean => false;
export const handOver = (): void => undefined;
