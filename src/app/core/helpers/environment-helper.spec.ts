/*
 * Checks the earliest start for the evolution of savings and the merging of settings, both against
 * the one shared AppEnvironment object. The clock is faked because that start is counted back from
 * today.
 */
import { AppEnvironment } from '../config/app-environment';
import { DateHelper } from './date-helper';
import { EnvironmentHelper } from './environment-helper';

describe('EnvironmentHelper', () => {
  // initEnvironment assigns the merged values onto AppEnvironment itself; these references let
  // afterEach put the former ones back.
  const { production, config } = AppEnvironment;

  beforeEach(() => {
    vi.useFakeTimers();
    vi.setSystemTime(new Date(2026, 6, 14));
  });

  afterEach(() => {
    vi.useRealTimers();
    Object.assign(AppEnvironment, { production, config });
  });

  // Month 6 is July: 61 months back from 14 July 2026 is 14 June 2021. An earlier request is
  // raised to that day, a later one stands.
  it.each([
    [undefined, '2021-06-14'],
    ['2016-01-01', '2021-06-14'],
    ['2025-03-02', '2025-03-02'],
  ])('asks for savings from %s on no earlier than the web API keeps them', (requested, start) => {
    const date = requested === undefined ? undefined : DateHelper.createDate(requested);
    expect(EnvironmentHelper.getSavingEvolutionMinDate(date).format('YYYY-MM-DD')).toBe(start);
  });

  it('never goes back before the first day of the history', () => {
    // Counted back from 2016, the limit falls before the configured first day, which then wins as
    // the later of the two.
    vi.setSystemTime(new Date(2016, 0, 1));
    expect(EnvironmentHelper.getSavingEvolutionMinDate().format('YYYY-MM-DD')).toBe('2014-01-01');
  });

  it('merges settings over others and keeps the rest', () => {
    EnvironmentHelper.initEnvironment({ config: { errorsLogging: 'TRUE', icons: { baseUrl: '/front/' } } });
    // Only the exact text "true" switches this on, so "TRUE" counts as off.
    expect(EnvironmentHelper.isErrorsLoggingEnabled()).toBe(false);
    expect(EnvironmentHelper.getImagesUrl('success.svg')).toBe('/front/assets/images/success.svg');
    expect(AppEnvironment.config.icons.namespace).toBe('tq5');
  });
});
