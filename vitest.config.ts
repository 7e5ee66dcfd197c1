import { defineConfig } from 'vitest/config';

/** Unit tests outside the app: the keeper and the tools. Those of the app run in the builder, see angular.json. */
export default defineConfig({
  resolve: { tsconfigPaths: true },
  test: { globals: true, include: ['keeper/**/*.spec.ts', 'scripts/**/*.spec.ts'] },
});
