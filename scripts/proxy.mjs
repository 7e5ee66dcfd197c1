// While developing, the page comes from the builder and everything else at its address from the local keeper.
const keeper = { target: process.env.KEEPER };

export default {
  '^/\\w+/v\\d+/': keeper, // the web API, such as /saving/v1/…
  '^/(api|auth|front|silent-refresh|__keeper)(/|$)': keeper, // the identity service, and the keeper's own switches
  '^/issorry\\.json': keeper,
};
