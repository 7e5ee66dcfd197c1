/*
 * Checks that the bounds follow the calendar of Paris whatever the time zone of the device.
 */
import { archiveBounds } from './archive-bounds';

afterEach(() => {
  vi.unstubAllEnvs();
  vi.useRealTimers();
});

// At 23:30 UTC it is already 11 March in Paris but still the 10th in Martinique; at 20:30 UTC only
// Réunion has passed midnight.
it.each([
  ['Europe/Paris', '2026-03-10T12:00:00Z', '2021-03-10', '2026-03-10'],
  ['Europe/Paris', '2022-06-01T12:00:00Z', '2018-11-01', '2022-06-01'],
  ['Indian/Reunion', '2026-03-10T20:30:00Z', '2021-03-10', '2026-03-10'],
  ['America/Martinique', '2026-03-10T23:30:00Z', '2021-03-11', '2026-03-11'],
])('in %s at %s, offers archives from %s to %s', (timeZone, now, ...expected) => {
  vi.stubEnv('TZ', timeZone);
  vi.setSystemTime(now);
  const { minDate, maxDate } = archiveBounds();
  expect([minDate, maxDate].map((day) => day.format('YYYY-MM-DD'))).toEqual(expected);
});
