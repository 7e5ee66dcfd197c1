/** The pages that `npm run pictures` shows, by their address. */
export const routes: readonly string[] = ['/'];
