import dayjs, { Dayjs } from 'dayjs';
import localeData from 'dayjs/plugin/localeData';
import localizedFormat from 'dayjs/plugin/localizedFormat';

dayjs.extend(localeData);
dayjs.extend(localizedFormat);

export type DateInput = string | number | Date | Dayjs | null | undefined;

/** As in "1. ledna 2027". Day.js has the Czech months only as they stand alone. */
const CZECH_MONTHS_OF_DAYS =
  'ledna února března dubna května června července srpna září října listopadu prosince'.split(' ');

async function loadCzech(): Promise<void> {
  const { default: czech } = await import('dayjs/locale/cs');
  const standalone = [...(czech.months ?? [])];
  const monthOf = (date: Dayjs, format: string): string | undefined =>
    (format.includes('D. MMMM') ? CZECH_MONTHS_OF_DAYS : standalone)[date.month()];
  const months = Object.assign(monthOf, { s: standalone, f: CZECH_MONTHS_OF_DAYS });
  dayjs.locale({ ...czech, months } as unknown as ILocale, undefined, true);
}

/** As in "1 ianuarie 2027". Day.js gives the Romanian months a capital. */
async function loadRomanian(): Promise<void> {
  const { default: romanian } = await import('dayjs/locale/ro');
  const small = (names: readonly string[] = []): string[] => names.map((name) => name.toLowerCase());
  const names = { months: small(romanian.months), monthsShort: small(romanian.monthsShort) };
  dayjs.locale({ ...romanian, ...names }, undefined, true);
}

/** Day.js locales, each a lazy chunk. */
const LOCALES: Readonly<Record<string, () => Promise<unknown>>> = {
  cs: loadCzech,
  de: () => import('dayjs/locale/de'),
  'en-gb': () => import('dayjs/locale/en-gb'),
  es: () => import('dayjs/locale/es'),
  fr: () => import('dayjs/locale/fr'),
  hu: () => import('dayjs/locale/hu'),
  it: () => import('dayjs/locale/it'),
  nl: () => import('dayjs/locale/nl'),
  pl: () => import('dayjs/locale/pl'),
  pt: () => import('dayjs/locale/pt'),
  ro: loadRomanian,
  sv: () => import('dayjs/locale/sv'),
  tr: () => import('dayjs/locale/tr'),
  'zh-cn': () => import('dayjs/locale/zh-cn'),
};

/** What languages write in the place of a format whose parts they order differently. */
const OWN_ORDER: Readonly<Record<string, Readonly<Record<string, string>>>> = {
  hu: {
    'D MMM': 'MMM. D.',
    'MMM YYYY': 'YYYY. MMM.',
    'MMMM YYYY': 'YYYY. MMMM',
    'D MMM YYYY': 'YYYY. MMM. D.',
    'DD MMM YYYY': 'YYYY. MMM. DD.',
    'dddd L': 'L, dddd',
    'dddd L, LT': 'L, dddd LT',
  },
  tr: { 'dddd L': 'L dddd', 'dddd L, LT': 'L dddd LT' },
  'zh-cn': {
    'D MMM': 'M月D日',
    'MMM YYYY': 'YYYY年M月',
    'MMMM YYYY': 'YYYY年M月',
    'D MMM YYYY': 'YYYY年M月D日',
    'DD MMM YYYY': 'YYYY年M月D日',
    'dddd L': 'L dddd',
    'dddd L, LT': 'L dddd LT',
  },
};

const ISO_DAY = /^(\d{4})-(\d{2})(?:-(\d{2}))?/;

/** Day.js rolls 30 February over into March. Its strict parser would not, but is too slow for years of daily values. */
function isMissingDay(text: string): boolean {
  const [, year, month, day = '01'] = ISO_DAY.exec(text) ?? [];
  if (!year) return false;
  const date = new Date(Date.UTC(Number(year), Number(month) - 1, Number(day)));
  return date.getUTCFullYear() !== Number(year) || date.getUTCMonth() !== Number(month) - 1;
}

/** Every date that the app reads, compares or sends, in the device's time zone. */
export class DateHelper {
  static readonly FORMAT_YYYY_MM_DD = 'YYYY-MM-DD';
  /** Languages whose Day.js locale has another name. English is that of Europe: the day comes first. */
  static readonly LOCALS_MATCHINGS: Readonly<Record<string, string>> = { en: 'en-gb', zh: 'zh-cn' };

  /** No value gives now; an unparsable string or a day that the month lacks gives an invalid date. */
  static createDate(value?: DateInput): Dayjs {
    if (typeof value === 'string' && isMissingDay(value)) return dayjs(NaN);
    return dayjs(value ?? undefined);
  }

  static readonly createMoment = DateHelper.createDate;

  /** Loads a locale and makes it the default; pages wait for it before they open. */
  static async locale(language: string): Promise<void> {
    const locale = DateHelper.LOCALS_MATCHINGS[language] ?? language;
    await LOCALES[locale]?.();
    dayjs.locale(locale);
  }

  /** For formats with the name of the month or the weekday; Day.js itself orders those such as "L". */
  static format(date: Dayjs, format: string): string {
    return date.format(OWN_ORDER[dayjs.locale()]?.[format] ?? format);
  }

  /** "31-12-2027" would break after a hyphen; a word joiner behind each, which nobody sees, keeps it on one line. */
  static keepWhole(text: string): string {
    return text.replaceAll('-', '-\u2060');
  }

  static monthsShort(): string[] {
    return dayjs.monthsShort();
  }

  /** Both end months count. */
  static monthsDurationBetween(start?: DateInput, end?: DateInput): number | undefined {
    if (!start || !end) return undefined;
    const first = DateHelper.createDate(start);
    const last = DateHelper.createDate(end);
    return (last.year() - first.year()) * 12 + last.month() - first.month() + 1;
  }

  static min(a: Dayjs, b: Dayjs): Dayjs {
    return b.isBefore(a) ? b : a;
  }

  static max(a: Dayjs, b: Dayjs): Dayjs {
    return b.isAfter(a) ? b : a;
  }

  /** As the web API reads days: today's when there is no value, an empty text when it is no date. */
  static formatYYYYMMDD(value?: DateInput): string {
    const date = DateHelper.createDate(value);
    return date.isValid() ? date.format(DateHelper.FORMAT_YYYY_MM_DD) : '';
  }

  static isBefore(a?: DateInput, b?: DateInput): boolean {
    return DateHelper.createDate(a).isBefore(DateHelper.createDate(b));
  }

  /** The day alone, from midnight. */
  static nativeDateToDate(date?: Date | null): Dayjs {
    return date ? dayjs(date).startOf('day') : dayjs();
  }
}
