import { AnalyticsData, ClickType, Trace, TraceChannel, TraceParams } from './trace';
import { TraceBuilder } from './trace-builder';
import { TraceKeyHelper } from './trace-key-helper';

/*
 * Helpers for writing trace tables: `page` names a page or dialog and its place in the reports, followed by its codes.
 * Texts are sent unchanged; the caller fills `${name}`.
 */

type Place = AnalyticsData['qrz'];
type Event = Pick<AnalyticsData, 'page' | 'clic'>;
type Events<C extends string> = Record<C, Event>;

/** Where a page stands in the reports. */
export function at(section: string, category?: string, subCategory?: string): Place {
  return {
    page_site_section: section,
    ...(category && { page_categorie: category }),
    ...(subCategory && { page_sous_categorie: subCategory }),
  };
}

/** A page view. */
export function view(pageType?: string): Event {
  return { page: { ...(pageType && { pageType }) } };
}

/** A click on the page. */
export function click(type: ClickType, label: string): Event {
  return { clic: { type, libelle: label } };
}

/** A page type that stands here goes with the clicks as well. */
export function page<C extends string>(
  place: Place,
  pageName: string,
  ...rest: [events: Events<C>] | [pageType: string, events: Events<C>]
): Record<C, AnalyticsData> {
  const [events, pageType] = rest.length === 1 ? rest : [rest[1], rest[0]];
  const placed = Object.entries<Event>(events).map(([code, event]) => [
    code,
    { ...event, qrz: place, page: { ...view(pageType).page, ...event.page, pageName } },
  ]);
  return Object.fromEntries(placed) as Record<C, AnalyticsData>;
}

/** For the tables whose entries name the application themselves, and their page twice. */
export const inApplication = (data: AnalyticsData): AnalyticsData => ({
  ...data,
  page: { ...data.page, 'pageName (web)': data.page?.pageName, applicationName: 'vizavu dedovevav' },
});

/** The pages of one table; each entry is stamped with its code. */
export function traceTable<C extends string>(
  ...pages: readonly Partial<Record<C, AnalyticsData>>[]
): Readonly<Record<C, AnalyticsData>> {
  const table = Object.assign({}, ...pages) as Record<C, AnalyticsData>;
  TraceKeyHelper.injectKey(table);
  return table;
}

export interface TraceTables {
  mobile: Readonly<Record<string, AnalyticsData>>;
  web: Readonly<Record<string, AnalyticsData>>;
}

/** Looks a code up in the mobile or web table; undefined when it is missing. */
export const createTableTrace = (
  tables: TraceTables,
  isAppMobile: boolean,
  code: string,
  params?: TraceParams,
): Trace => {
  const analyticsData = (isAppMobile ? tables.mobile : tables.web)[code];
  if (!analyticsData) return {};
  const channel = isAppMobile ? TraceChannel.MOBILE : TraceChannel.DESKTOP;
  return TraceBuilder.createTrace({ analyticsData }, channel, params);
};
