import { DateHelper } from '../helpers/date-helper';

// As in vitest.config.ts: beside the builds, a test or the load of all features is several times slower than alone.
vi.setConfig({ testTimeout: 30_000, hookTimeout: 30_000 });

// Spec files share their modules and the browser's storage: none may inherit another's entries or date language.
beforeAll(async () => {
  localStorage.clear();
  sessionStorage.clear();
  await DateHelper.locale('en');
});
