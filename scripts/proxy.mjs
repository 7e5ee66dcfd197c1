// While developing, the page comes from the builder and everything else at its address from the local keeper.
import { KEEPER_PAGES } from '../keeper/pages.ts';

const keeper = { target: process.env.KEEPER };

export default {
  '^/\\w+/v\\d+/': keeper, // the web API, such as /saving/v1/…
  [KEEPER_PAGES.source]: keeper,
  '^/issorry\\.json': keeper,
};
