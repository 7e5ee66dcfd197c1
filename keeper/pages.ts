/** Pages of the keeper's own; every other page is one of the app. */
export const KEEPER_PAGES = /^\/(api|auth|def_int_ep|front|gl|silent-refresh|__keeper)(\/|$)/;
