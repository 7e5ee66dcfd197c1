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
 * What Ionic's pages and menus need. Its own provider would bring its dialogs and popovers along, a tenth of the
 * first script; ours are those of Angular Material.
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
