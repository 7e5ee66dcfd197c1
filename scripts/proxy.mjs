// While developing, the page comes from the builder and everything else at its address from the local keeper.
const keeper = { target: process.env.KEEPER, changeOrigin: false };

export default {
  '^/[a-z]+/v\\d+/': keeper, // the web API: /saving/v1/…
  '^/(api/oauth|auth|front)/': keeper, // the identity service
  '^/issorry\\.json': keeper,
};
