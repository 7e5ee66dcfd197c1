import { startApp } from '@shell/boot';

void startApp();
