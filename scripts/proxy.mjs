// Development proxy: the builder serves the app, the local keeper everything else.
import { KEEPER_PAGES } from '../keeper/pages.ts';

const keeper = { target: process.env.KEEPER };

export default {
  '^/\\w+/v\\d+/': keeper, // the web API, such as /saving/v1/…
  [KEEPER_PAGES.source]: keeper,
  '^/issorry\\.json': keeper,
};
