import { BootControl } from '@core/startup/boot-control';
import { restartApp, startApp } from '@shell/boot';

BootControl.getbootControl()
  .watchReboot()
  .subscribe(() => void restartApp());

void startApp();
