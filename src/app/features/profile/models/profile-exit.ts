import { ValueOf, valueSet } from '@core/models/value-set';

/** The `EXIT_…` events ask before an update page is left; the last one opens the overlay that cancels a move. */
export const ProfileExit = valueSet(
  'EXIT_IBAN',
  'EXIT_POSTAL',
  'EXIT_TAX',
  'EXIT_MAIL',
  'EXIT_BIRTH',
  'CANCEL_ADDRESS_MODIFICATION',
);
export type ProfileExit = ValueOf<typeof ProfileExit>;

declare module '@core/events/app-events' {
  interface AppEvents {
    EXIT_IBAN: undefined;
    EXIT_POSTAL: undefined;
    EXIT_TAX: undefined;
    EXIT_MAIL: undefined;
    EXIT_BIRTH: undefined;
    CANCEL_ADDRESS_MODIFICATION: undefined;
  }
}
