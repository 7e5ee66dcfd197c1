/** Links of the keeper's texts name pages of the web front by a menu id. */
export class MenuIdHelper {
  static getMenuId(url: string): string | undefined {
    const value = /[?&]dfMenuId(=([^&#]*)|&|#|$)/.exec(url)?.[2];
    if (!value) return undefined;
    try {
      return decodeURIComponent(value.replaceAll('+', ' '));
    } catch {
      return undefined;
    }
  }
}
