import { defineConfig } from '@playwright/test';

const port = process.env.PORT ?? '4300';

export default defineConfig({
  testDir: 'e2e',
  fullyParallel: true,
  use: {
    baseURL: `http://localhost:${port}`,
    viewport: { width: 390, height: 844 },
    locale: 'fr-FR',
    launchOptions: { executablePath: process.env.CHROME_BIN },
  },
});
