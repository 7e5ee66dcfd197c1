import {
  DOCUMENT,
  EnvironmentProviders,
  inject,
  makeEnvironmentProviders,
  provideAppInitializer,
} from '@angular/core';
import { ConfigToken, provideComponentInputBinding } from '@ionic/angular/common';
import { initialize, type IonicConfig } from '@ionic/core/components';
import { provideScopedIonicPlatform } from './scoped-platform';

const CONFIG: IonicConfig = {
  mode: 'md',
  hardwareBackButton: true,
  animated: !window.matchMedia('(prefers-reduced-motion: reduce)').matches,
};

/**
 * Provides only what Ionic's pages and menus need. `provideIonicAngular` would add its modals and popovers, a tenth of
 * the first bundle; ours are Angular Material's.
 */
export function provideIonic(): EnvironmentProviders {
  return makeEnvironmentProviders([
    { provide: ConfigToken, useValue: CONFIG },
    provideAppInitializer(() => {
      inject(DOCUMENT).documentElement.classList.add('ion-ce');
      initialize(CONFIG);
    }),
    provideComponentInputBinding(),
    provideScopedIonicPlatform(),
  ]);
}
