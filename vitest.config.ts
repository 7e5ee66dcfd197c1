import { defineConfig } from 'vitest/config';

/** Unit tests outside the app: the keeper and the tools. Those of the app run in the builder, see angular.json. */
export default defineConfig({
  resolve: { tsconfigPaths: true },
  test: {
    globals: true,
    // Beside the builds, a test is several times slower than alone.
    testTimeout: 30_000,
    hookTimeout: 30_000,
    include: ['keeper/**/*.spec.ts', 'scripts/**/*.spec.ts'],
  },
});
