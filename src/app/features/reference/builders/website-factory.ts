/*
 * Picks from the list of websites the first entry for each of four fixed ids; an id that the list
 * lacks leaves its link undefined.
 */
import type { Website } from '@core/models/reference-data';
import type { WebsiteLinks } from '../models/setting';

const buildWebsite = (id: string, items: readonly Website[]): Website | undefined =>
  items.find((website) => website.id === id);

export const WebsiteFactory = {
  buildWebsite,
  buildWebsiteLinks: (items: readonly Website[]): WebsiteLinks => ({
    youtube: buildWebsite('YOUTUBE', items),
    linkedin: buildWebsite('LINKEDIN', items),
    twitter: buildWebsite('TWITTER', items),
    paldor: buildWebsite('PALDOR', items),
  }),
};
