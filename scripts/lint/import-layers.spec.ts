import { complaint } from './import-layers.js';

describe('the order of the layers', () => {
  it.each([
    ['core/api/pipeline.ts', '../config/deployment'],
    ['widgets/donut/donut.ts', '@core/models/amount'],
    ['features/funds/pages/fund-page.ts', '../data/funds-facade'],
    ['features/funds/pages/fund-page.ts', '@features/funds/data/funds-facade'],
    ['features/funds/pages/fund-page.ts', '@features/savings/public'],
    ['shell/routes/root-routes.ts', '@features/funds/funds.routes'],
    ['core/startup/start.ts', '@angular/core'],
  ])('lets %s import %s', (file, specifier) => {
    expect(complaint(file, specifier)).toBeUndefined();
  });

  it.each([
    ['core/api/pipeline.ts', '@shell/boot'],
    ['core/api/pipeline.ts', '../../design-system/button/button'],
    ['design-system/text/text.ts', '@widgets/donut/donut'],
    ['widgets/donut/donut.ts', '../../features/funds/public'],
    ['features/funds/pages/fund-page.ts', '@shell/boot'],
    ['features/funds/pages/fund-page.ts', '@features/savings/data/savings-facade'],
    ['features/funds/pages/fund-page.ts', '../../savings/data/savings-facade'],
  ])('stops %s from importing %s', (file, specifier) => {
    expect(complaint(file, specifier)).toBeTruthy();
  });
});
