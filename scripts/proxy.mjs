// While developing, the page comes from the builder and everything else at its address from the local keeper.
const keeper = { target: process.env.KEEPER };

export default {
  '^/\\w+/v\\d+/': keeper, // the web API, such as /saving/v1/…
  '^/(api|auth|silent-refresh|__keeper)(/|$)': keeper, // the identity service, and the keeper's own switches
  '^/(def_int_ep|front|gl|kvo-ostrina-web)/': keeper, // the savers' web site, and the shareholding service
  '^/issorry\\.json': keeper,
};
