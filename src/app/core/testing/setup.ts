import dayjs from 'dayjs';

// As in vitest.config.ts: beside the builds, a test or the load of all features is several times slower than alone.
vi.setConfig({ testTimeout: 30_000, hookTimeout: 30_000 });

// Spec files share their modules, and with them the date library's language: none may inherit another's.
beforeAll(() => {
  dayjs.locale('en');
});
