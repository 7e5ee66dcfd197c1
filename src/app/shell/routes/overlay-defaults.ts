import { OVERLAY_DEFAULT_CONFIG } from '@angular/cdk/overlay';
import { InjectionToken } from '@angular/core';

/**
 * Keeps dialogs out of the browser's top layer, where they would cover the waiting overlay. They read this token from
 * the root injector, but a root provider would put the CDK's overlay code (11 kB) into the first bundle: so the token
 * gets a default factory instead. Call it before the first overlay opens.
 */
export function setOverlayDefaults(): void {
  const withDefault = new InjectionToken('OVERLAY_DEFAULT_CONFIG', {
    factory: () => ({ usePopover: false }),
  });
  Object.assign(OVERLAY_DEFAULT_CONFIG, withDefault);
}
