/** After this many milliseconds, a request that the start or the sign-in can do without counts as failed. */
export const START_TIMEOUT = 10_000;
