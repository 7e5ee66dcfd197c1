import { Injectable } from '@angular/core';
import { AppEnvironment } from '../config/app-environment';

/** Diagnostics on the console, as far as the `trace` switches of the configuration allow them. */
@Injectable({ providedIn: 'root' })
export class LoggerService {
  debug(message: string, detail?: unknown): void {
    if (!AppEnvironment.config.trace.debug) return;
    console.log(message);
    if (detail !== undefined) console.dir(detail);
  }

  warning(message: string, detail?: unknown): void {
    if (!AppEnvironment.config.trace.warn) return;
    console.warn(message);
    if (detail !== undefined) console.warn(detail);
  }

  error(message: string, detail?: unknown): void {
    if (!AppEnvironment.config.trace.error) return;
    console.error(message);
    if (detail !== undefined) console.error(detail);
  }
}
