import { Observable, Subject } from 'rxjs';

/** Asks for a fresh start of the whole app in the same page. Lives as long as the page, so nothing injects it. */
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
