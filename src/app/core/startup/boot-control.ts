import { Observable, Subject } from 'rxjs';

/** Requests a restart of the app in the same page. It outlives every injector, so it is not injectable. */
export class BootControl {
  private static instance?: BootControl;
  private readonly requests = new Subject<void>();

  static getbootControl(): BootControl {
    return (this.instance ??= new BootControl());
  }

  watchReboot(): Observable<void> {
    return this.requests.asObservable();
  }

  restart(): void {
    this.requests.next();
  }
}
