/*
 * Plays whole sign-ins to check when the rating prompt appears. Each one builds a new injector, so
 * what carries over from one to the next is the record in local storage. `version` and `choice`
 * are read when the fakes are called, which lets a test change them between two sign-ins.
 */
import { TestBed } from '@angular/core/testing';
import { TranslateService } from '@ngx-translate/core';
import { AppInfo, RatingChoice, RatingPrompt, StorePage } from '../bridge/ports';
import { ContextProvider } from '../context/context-provider';
import { EventBus } from '../events/event-bus';
import { RateStoreHelper } from './rate-store-helper';

describe('RateStoreHelper', () => {
  let version: string;
  let choice: RatingChoice;
  const prompt = vi.fn(() => Promise.resolve(choice));
  const openStore = vi.fn();

  /** Each sign-in starts the app anew. */
  const signIn = async (): Promise<RateStoreHelper> => {
    TestBed.resetTestingModule();
    TestBed.configureTestingModule({
      providers: [
        { provide: AppInfo, useValue: { getInfo: () => Promise.resolve({ id: 'app', version }) } },
        { provide: RatingPrompt, useValue: { prompt } },
        { provide: StorePage, useValue: { open: openStore } },
        { provide: TranslateService, useValue: { instant: (key: string) => key } },
      ],
    });
    TestBed.inject(ContextProvider).isAppMobile = true;
    const helper = TestBed.inject(RateStoreHelper);
    // Has to be finished before the event below: `init` subscribes to it, and the bus replays
    // nothing.
    await helper.init();
    TestBed.inject(EventBus).publish('USER_AUTHENTIFIED');
    return helper;
  };
  const finishOperation = async (): Promise<void> => {
    (await signIn()).showRateStorePopin();
    // The prompt is answered in promise callbacks; a timer of the next round lets them run and the
    // choice be stored before the test goes on.
    await new Promise((resolve) => setTimeout(resolve));
  };

  beforeEach(() => {
    localStorage.clear();
    vi.clearAllMocks();
    version = '1';
    // Neither a rating nor a refusal, so the prompt may come again.
    choice = 2;
    // Only the date is faked; `finishOperation` needs a real `setTimeout`.
    vi.useFakeTimers({ toFake: ['Date'], now: new Date('2026-06-01') });
  });
  afterEach(() => vi.useRealTimers());

  it('asks from the third sign-in on, three times a year', async () => {
    await finishOperation();
    await finishOperation();
    expect(prompt).not.toHaveBeenCalled();
    // Sign-ins 3, 4 and 5 prompt; 6 and 7 meet the yearly limit.
    for (let time = 0; time < 5; time++) await finishOperation();
    expect(prompt).toHaveBeenCalledTimes(3);
    vi.setSystemTime(new Date('2027-01-02'));
    await finishOperation();
    expect(prompt).toHaveBeenCalledTimes(4);
  });

  it.each<[string, RatingChoice, number]>([
    ['rated', 1, 1],
    ['refused', 3, 0],
  ])('does not ask an employee who has %s until the next version', async (_, answer, storePages) => {
    choice = answer;
    for (let time = 0; time < 5; time++) await finishOperation();
    expect(prompt).toHaveBeenCalledTimes(1);
    expect(openStore).toHaveBeenCalledTimes(storePages);
    version = '2';
    // The new version starts the count again, so only the third of these sign-ins prompts.
    for (let time = 0; time < 3; time++) await finishOperation();
    expect(prompt).toHaveBeenCalledTimes(2);
  });

  it('shows the app’s own overlay where no store is behind it', async () => {
    await signIn();
    await signIn();
    const helper = await signIn();
    TestBed.inject(ContextProvider).isAppMobile = false;
    const bus = TestBed.inject(EventBus);
    const asked = vi.fn();
    bus.of('MOCK_RATE_STORE').subscribe(asked);
    helper.showRateStorePopin();
    // A refusal sent back over the bus counts like one from the native prompt, so the second call
    // stays silent.
    bus.publish('MOCK_RATE_STORE_RETURN', 3);
    helper.showRateStorePopin();
    expect(asked).toHaveBeenCalledTimes(1);
    expect(prompt).not.toHaveBeenCalled();
  });
});
