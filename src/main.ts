import { BootControl } from '@core/startup/boot-control';
import { restartApp, startApp } from '@shell/boot';
import { openDevPage } from './app/dev/dev-pages';

BootControl.getbootControl()
  .watchReboot()
  .subscribe(() => void restartApp());

if (!openDevPage()) void startApp();
