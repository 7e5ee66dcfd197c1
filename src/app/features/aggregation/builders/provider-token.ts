/** The provider's code arrives decoded once, so a "%" in it need not start an escape. */
export function decodeProviderToken(code: string): string {
  try {
    return decodeURIComponent(code);
  } catch {
    return code;
  }
}
