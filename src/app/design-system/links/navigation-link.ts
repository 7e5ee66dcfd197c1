import type { Trace } from '@core/analytics/trace';

/** A link as data, for messages and menus. */
export class NavigationLink {
  constructor(
    public label: string,
    public url: string,
    /** To an outside address; otherwise the page decides what `url` opens. */
    public redirect = false,
    public urlTarget = '_self',
    public icon: string | null = 'tq5:link',
    public trace?: Trace,
  ) {}
}
