/** Stands in the route tables for each page that is not built yet; the last of them removes this file. */
export const comingPage = () => import('@widgets/coming/coming-page').then((m) => m.ComingPage);
