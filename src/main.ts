/*
 * Subscribes to reboots and to the start before starting, which an opened dev page replaces.
 */
import { BootControl } from '@core/startup/boot-control';
import { restartApp, startApp, started$ } from '@shell/boot';
import { handOver, openDevPage } from './app/dev/dev-pages';

BootControl.getbootControl()
  .watchReboot()
  .subscribe(() => void restartApp());

started$.subscribe(handOver);
if (!openDevPage()) void startApp();
