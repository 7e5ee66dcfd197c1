import { AppEnvironment } from '../config/app-environment';

/** Drops what session storage holds under the address of a request. */
export class SessionCacheHelper {
  static clearSessionStorage(pattern: string): void {
    const matching = new RegExp(pattern, 'i');
    for (const key of Object.keys(window.sessionStorage)) {
      if (matching.test(key)) window.sessionStorage.removeItem(key);
    }
  }

  /** After every change of the employee's record. */
  static invalidateEmployeeCache(employeeId: string): void {
    const { url } = AppEnvironment.config.apis.employee.routes.getUserData;
    const address = url.replace('${employeeId}', () => employeeId);
    this.clearSessionStorage(`${address.replace(/[.*+?^${}()|[\]\\]/g, '\\$&')}$`);
  }
}
