import dayjs from 'dayjs';
import plugin, { Duration } from 'dayjs/plugin/duration';

// Apart from the other functions for dates, which the sign-in page loads.
dayjs.extend(plugin);

/** Of an amount and its unit, of milliseconds, or of an ISO 8601 text. */
export const { duration } = dayjs;

/** "1h30m" */
export const durationFromString = (time: string): Duration => duration(`PT${time.toUpperCase()}`);
