/** A day as the web API writes it: "2026-05-16". Days compare as strings. */
export type Day = string;

const DAY = 86_400_000;
const toDate = (day: Day): Date => new Date(`${day}T00:00:00Z`);
const toDay = (date: Date): Day => date.toISOString().slice(0, 10);

/** Today in Europe/Paris, whatever the machine's time zone. */
export const today = (): Day => new Date().toLocaleDateString('sv-SE', { timeZone: 'Europe/Paris' });

/** The time of day in Europe/Paris: "14:05:09". */
export const timeNow = (): string => new Date().toLocaleTimeString('sv-SE', { timeZone: 'Europe/Paris' });

/** From now until the end of a day so many days ahead: "P3DT9H54M". */
export const timeLeft = (days: number): string => {
  const [hour = 0, minute = 0] = timeNow().split(':').map(Number);
  return `P${days}DT${23 - hour}H${59 - minute}M`;
};

export const addDays = (day: Day, count: number): Day => toDay(new Date(toDate(day).getTime() + count * DAY));

/** The same day of another month, or the last day of a shorter one. */
export const addMonths = (day: Day, count: number): Day => {
  const date = toDate(day);
  const wanted = date.getUTCDate();
  date.setUTCDate(1);
  date.setUTCMonth(date.getUTCMonth() + count);
  date.setUTCDate(Math.min(wanted, daysInMonth(date)));
  return toDay(date);
};

const daysInMonth = (date: Date): number =>
  new Date(Date.UTC(date.getUTCFullYear(), date.getUTCMonth() + 1, 0)).getUTCDate();

export const addYears = (day: Day, count: number): Day => addMonths(day, count * 12);
export const yearOf = (day: Day): number => Number(day.slice(0, 4));
export const daysBetween = (from: Day, to: Day): number =>
  Math.round((toDate(to).getTime() - toDate(from).getTime()) / DAY);
export const endOfMonth = (day: Day): Day => addDays(addMonths(`${day.slice(0, 8)}01`, 1), -1);

const isWeekend = (day: Day): boolean => [0, 6].includes(toDate(day).getUTCDay());
/** The day itself, or the Friday before a weekend. */
export const businessDayUntil = (day: Day): Day =>
  isWeekend(day) ? businessDayUntil(addDays(day, -1)) : day;
export const businessDayBefore = (day: Day): Day => businessDayUntil(addDays(day, -1));

/** A moment of that day, as the web API writes date and time. */
export const at = (day: Day, time = '00:00:00'): string => `${day}T${time}`;
