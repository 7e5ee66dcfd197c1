/*
 * Checks that the overlay token gets its default even when the injector was created first.
 */
import { OVERLAY_DEFAULT_CONFIG } from '@angular/cdk/overlay';
import { TestBed } from '@angular/core/testing';
import { setOverlayDefaults } from './overlay-defaults';

it('an injector that already runs finds the overlay defaults without a provider', () => {
  // Brings the injector to life before the defaults are set.
  TestBed.tick();
  setOverlayDefaults();
  // Without a factory on the token, the optional lookup would give null.
  expect(TestBed.inject(OVERLAY_DEFAULT_CONFIG, null, { optional: true })).toEqual({ usePopover: false });
});
