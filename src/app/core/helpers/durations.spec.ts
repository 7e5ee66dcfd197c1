/*
 * Checks that "1h30m", turned into the ISO text "PT1H30M", counts as 60 + 30 = 90 minutes.
 */
import { durationFromString } from './durations';

it('reads a duration as 1h30m', () => {
  expect(durationFromString('1h30m').asMinutes()).toBe(90);
});
