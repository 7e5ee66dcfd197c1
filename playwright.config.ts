import { defineConfig } from '@playwright/test';

// A journey plays somebody in France: their day is the keeper's, also around midnight.
const timezoneId = 'Europe/Paris';
process.env.TZ = timezoneId;

/** Given by the commands that start the journeys. */
const port = process.env.PORT ?? '';
const address = `http://localhost:${port}`;
const patience = process.env.LATE ? 3 : 1;

export default defineConfig({
  testDir: 'e2e',
  outputDir: `test-results/${port}`,
  fullyParallel: true,
  // Beside all other checks, journeys are several times slower than alone.
  timeout: 60_000 * patience,
  expect: { timeout: 10_000 * patience },
  forbidOnly: !!process.env.CI,
  reporter: 'list',
  use: {
    baseURL: address,
    viewport: { width: 390, height: 844 },
    locale: 'fr-FR',
    timezoneId,
    launchOptions: { executablePath: process.env.CHROME_BIN },
  },
  projects: [
    { name: 'journeys', testMatch: '**/*.spec.ts' },
    { name: 'pictures', testMatch: '**/*pictures.ts' },
    // Recording a trace would be part of what is measured.
    {
      name: 'bench',
      testMatch: '**/bench.ts',
      fullyParallel: false,
      timeout: 600_000,
      use: { trace: 'off' },
    },
  ],
  webServer: {
    command: 'node --import tsx keeper/main.ts',
    url: address,
    env: { PORT: port },
  },
});
