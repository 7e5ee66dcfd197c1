/*
 * Drives the facade through its public methods, answers the resulting HTTP requests by hand, and
 * checks the streams, the request bodies and the events on the bus. `load` brings in a project,
 * and `open` goes on from there until a first simulation is held. Requests are taken from the
 * testing controller by the end of their URL, so a test has to answer them in the order in which
 * they are sent. The throttle stands still until a test advances the clock.
 */
import { HttpTestingController, type TestRequest } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { map, Observable, of } from 'rxjs';
import { UserProvider } from '@core/context/user-provider';
import { EventBus } from '@core/events/event-bus';
import type { ActionPlanRecord, ActionPlanSimulationRequest } from '@core/models/retirement';
import { provideTestApp } from '@core/testing/test-app';
import { DialogHelper } from '@design-system/dialogs/dialog-helper';
import { RetirementPlanningStep, RetirementSimulationMode } from '../models/retirement-values';
import { euro, followUp, planRecord, projection, projectRecord } from '../testing/samples';
import { RetirementPlanningFacade } from './retirement-planning-facade';

const SIMULATION = 'actionPlanSimulations';

let facade: RetirementPlanningFacade;
let events: string[];
/**
 * What the fake dialog answers. It is read when the dialog is shown, so a test can still set it
 * after the setup.
 */
let confirms: boolean;

/**
 * The returned array goes on filling after the call. A command without a result reads `[undefined,
 * 'done']` when it succeeded and `['done']` when it failed.
 */
const watch = <T>(stream: Observable<T>) => {
  const seen: (T | 'done')[] = [];
  stream.subscribe({ next: (value) => seen.push(value), complete: () => seen.push('done') });
  return seen;
};
const latest = <T>(stream: Observable<T>) => watch(stream).at(-1);
/**
 * `match` takes the requests out of the controller, so a second look finds only newer ones.
 * Cancelled requests are found too.
 */
const calls = (end: string): TestRequest[] =>
  TestBed.inject(HttpTestingController).match(({ url }) => url.split('?')[0]?.endsWith(end) ?? false);
/**
 * Throws for none and for several, so each use also asserts that exactly one such request was left
 * to answer.
 */
const call = (end: string): TestRequest => {
  const [first, ...more] = calls(end);
  if (!first || more.length) throw new Error(`Expected one call of ${end}`);
  return first;
};
const fail = (request: TestRequest, status = 500, body: object | null = null) =>
  request.flush(body, { status, statusText: 'Failed' });
const answerSavings = (total: number) =>
  call('products').flush({ items: [], additionalInformation: { globalAmounts: { total: euro(total) } } });

const load = (plan: Partial<ActionPlanRecord> = {}) => {
  // The command is cold: without the subscription there would be no request to answer.
  facade.loadCurrentProject().subscribe();
  call('CURRENT').flush(projectRecord(planRecord(plan)));
};
/** On a page of the plan, with a first simulation and the throttle at rest. */
const open = (plan: Partial<ActionPlanRecord> = {}, answer = projection(1000)) => {
  load(plan);
  facade.toggleActionPlanSimulation(true);
  // The simulation is asked for only once the savings are known, so their answer has to come
  // first.
  answerSavings(0);
  call(SIMULATION).flush(answer);
  // Without this the next change would fall into the throttle window and wait, instead of being
  // asked for at once.
  vi.advanceTimersByTime(1500);
};

beforeEach(() => {
  // RxJS schedules its delays with `setInterval`, so faking that pair is enough to steer the
  // throttle. `setTimeout` and `Date` stay real.
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
  // Many tests make requests fail on purpose; what is reported through `reportError` must not
  // disturb the run.
  vi.spyOn(window, 'reportError').mockReturnValue();
  TestBed.configureTestingModule({
    providers: [
      provideTestApp({ employeeId: '1-2' }),
      { provide: DialogHelper, useValue: { showConfirmDialog: () => of(confirms) } },
    ],
  });
  facade = TestBed.inject(RetirementPlanningFacade);
  events = [];
  for (const type of [
    'OPEN_EVENT',
    'CLOSE_EVENT',
    'ERROR_POPUP_EVENT',
    'ERROR_DATA_UNAVAILABLE_EVENT',
  ] as const)
    TestBed.inject(EventBus)
      .of(type)
      .subscribe((data) => {
        // An event may come without data, which then counts as neither failed nor carrying a
        // message.
        const { failed, errorMessage } = (data ?? {}) as { failed?: boolean; errorMessage?: string };
        // A `CLOSE_EVENT` with `failed` set becomes 'CLOSE failed', and a popup whose message key
        // ends in '.invalid-file' becomes 'ERROR_POPUP invalid-file'. Parts that are missing leave
        // no gap.
        events.push(
          [type.replace('_EVENT', ''), failed && 'failed', errorMessage?.split('.').at(-1)]
            .filter(Boolean)
            .join(' '),
        );
      });
});
afterEach(() => vi.useRealTimers());

describe('loading', () => {
  it.each<[string, (request: TestRequest) => void, unknown[]]>([
    ['none', (request) => fail(request, 404), [null, 'done']],
    ['a failure', fail, ['done']],
    [
      'one without a chosen age',
      (request) => request.flush({ ...projectRecord(), pensionSimulation: undefined }),
      ['done'],
    ],
  ])('a project tells of %s by this very answer, and never the employee', (_, answer, outcome) => {
    // A project is already held here, so the outcome below has to come from the second request and
    // not from the state.
    load();
    const seen = watch(facade.loadCurrentProject());
    answer(call('CURRENT'));
    expect(seen).toEqual(outcome);
    expect(events).toEqual([]);
  });

  it('an empty follow-up closes the page, unless an earlier one can stay', () => {
    // The first empty answer finds nothing to show and raises the event. The second round stores a
    // follow-up, which the third, empty again, neither removes nor reports.
    for (const items of [[], [followUp], []]) {
      facade.loadCurrentFollowUp();
      call('followUps').flush({ items });
    }
    expect(events).toEqual(['ERROR_DATA_UNAVAILABLE']);
    expect(latest(facade.currentProjectTracking$)).toMatchObject({ currentAmount: 1000 });
  });
});

describe('saving', () => {
  it('ends its wait with a failure, so that a later success is not taken for its own', () => {
    load();
    const first = watch(facade.updateCurrentProject());
    answerSavings(500);
    fail(call('CURRENT'));
    // Both saves end in the same kind of success action. Had the first not completed on its
    // failure, it would now yield as well.
    const second = watch(facade.updateCurrentProject());
    answerSavings(500);
    call('CURRENT').flush(null);
    expect([first, second]).toEqual([['done'], [undefined, 'done']]);
    expect(events).toEqual(['OPEN', 'CLOSE failed', 'ERROR_POPUP', 'OPEN', 'CLOSE']);
  });

  it('waits for the total of the savings, which the plan holds', () => {
    load();
    facade.updateCurrentProject().subscribe();
    // The total is still unknown, so the save must be held back, not sent without it.
    expect(calls('CURRENT')).toEqual([]);
    answerSavings(500);
    expect(call('CURRENT').request.body).toMatchObject({
      actionPlan: { effortToSave: { employeeSaving: euro(500) } },
    });
  });

  it('asks for the savings again after a refusal', () => {
    open();
    // `open` has made the total known as 0, so this save goes out without asking for it. The
    // refusal makes that total doubtful, and the next save fetches 700.
    facade.updateCurrentProject().subscribe();
    fail(call('CURRENT'), 400);
    facade.updateCurrentProject().subscribe();
    answerSavings(700);
    expect(call('CURRENT').request.body).toMatchObject({
      actionPlan: { effortToSave: { employeeSaving: euro(700) } },
    });
  });

  it.each([
    ['keeps a new estimate for the plan when the answer was lost', 0, 67],
    ['gives a refused estimate up', 400, 64],
  ])('%s', (_, status, age) => {
    load();
    const pension = { amount: euro(1), periodicity: 'MONTHLY' } as const;
    facade.setSelectedPensionSimulation({ age: 67, pension });
    facade.updateCurrentProject(RetirementPlanningStep.ESTIMATE).subscribe();
    // Status 0 means that no answer arrived, so the keeper may have stored the plan and age 67 has
    // to stay. A 400 says that it did not, and the estimate returns to 64.
    call('CURRENT').error(new ProgressEvent('error'), { status });
    facade.dropNewEstimate();
    expect(latest(facade.selectedPensionSimulation$)).toMatchObject({ age });
  });

  it.each([
    ['may be followed when the answer was lost', 0, 'VALIDATED', true],
    ['is not followed when it was refused', 400, 'VALIDATED', false],
    ['is not followed when it was only saved for later', 0, 'SAVED', false],
  ] as const)('a plan %s', (_, status, planStatus, isFollowed) => {
    open();
    facade.setActionPlanStatus(planStatus);
    facade.updateCurrentProject().subscribe();
    // With status 0 the plan may have been stored, so a validated one counts as followed. Status
    // `SAVED` is no commitment, whatever became of the request.
    call('CURRENT').error(new ProgressEvent('error'), { status });
    expect(!!latest(facade.validatedProject$)).toBe(isFollowed);
  });

  it('knows that a plan is followed once the keeper has accepted it', () => {
    load();
    const followed = watch(facade.validatedProject$.pipe(map(Boolean)));
    facade.setActionPlanStatus('VALIDATED');
    facade.updateCurrentProject().subscribe();
    answerSavings(500);
    // Setting the status changes only the edited plan; the validated one is derived from the saved
    // project, which waits for the answer.
    expect(followed).toEqual([false]);
    call('CURRENT').flush(null);
    expect(followed).toEqual([false, true]);
  });
});

describe('a career statement', () => {
  const upload = () => {
    facade.setSimulationMode(RetirementSimulationMode.WITH_CAREER_STATEMENT_SIMULATION);
    facade.setCareerStatement({ fileModel: { file: new File(['%PDF'], 'career.pdf') } });
    const seen = watch(facade.postSimulationWithCareerStatement());
    // The `Location` header says where the file itself goes. That second request is left open for
    // the test to answer.
    call('files').flush(null, { headers: { Location: '/upload' } });
    return seen;
  };

  it('is simulated under the overlay of its upload', () => {
    const seen = upload();
    call('upload').flush({ id: 'f1' });
    const simulation = call('pensionSimulations');
    expect(simulation.request.body).toMatchObject({ individualStatementSituationFileId: 'f1' });
    simulation.flush(projectRecord());
    // One overlay spans both the upload and the simulation: it opens once and closes once.
    expect([seen, events]).toEqual([
      [undefined, 'done'],
      ['OPEN', 'CLOSE'],
    ]);
    expect(latest(facade.saver$)).toMatchObject({ estimatedLastSalary: { amount: 3000 } });
  });

  it.each([
    ['WRONG_FILE_FORMAT', 'ERROR_POPUP invalid-file'],
    ['OTHER', 'ERROR_POPUP'],
  ])('refused with %s ends without a word of success', (code, notice) => {
    const seen = upload();
    // The telling code comes second, so it has to be looked for in the whole list and not just
    // read from the first entry.
    fail(call('upload'), 400, { errors: [{ code: 'FIRST' }, { code }] });
    expect([seen, events, calls('pensionSimulations')]).toEqual([
      ['done'],
      ['OPEN', 'CLOSE failed', notice],
      [],
    ]);
  });
});

describe('the live simulation', () => {
  // Tells simulation requests apart by the goal they were sent with.
  const goalOf = ({ request }: TestRequest) =>
    (request.body as ActionPlanSimulationRequest).actionPlan?.goalCapital?.value;

  it('asks for the first of five changes at once and for the last one later, which alone counts', () => {
    open();
    // Change 1 goes out at once and starts the window. Changes 2 to 5 fall into it, and after 1500
    // ms only 5 is sent, which cancels the request for 1.
    for (const amount of [1, 2, 3, 4, 5]) facade.setActionPlanObjective('CAPITAL_OUTFLOW', amount);
    vi.advanceTimersByTime(1499);
    const first = call(SIMULATION);
    vi.advanceTimersByTime(1);
    expect([goalOf(first), first.cancelled, goalOf(call(SIMULATION))]).toEqual([1, true, 5]);
  });

  it.each<[string, () => void, number]>([
    ['nothing', () => undefined, 0],
    ['the same objective', () => facade.setActionPlanObjective('CAPITAL_OUTFLOW', 90_000), 0],
    [
      'a payment without an amount',
      () => facade.createOrUpdateActionPlanFuturePayment(-1, 'ADDITIONAL_INVESTMENT', null, 'YEARLY'),
      0,
    ],
    ['a deleted payment', () => facade.removeActionPlanFuturePayment(0), 1],
    [
      'another age',
      () =>
        facade.setSelectedPensionSimulation({
          age: 67,
          pension: { amount: euro(1), periodicity: 'MONTHLY' },
        }),
      1,
    ],
  ])('asks at the next entry only if %s has changed the plan', (_, change, count) => {
    open();
    facade.toggleActionPlanSimulation(false);
    change();
    // While the simulation is switched off, no change is sent. Only the next entry compares the
    // plan and the age with those of the held simulation.
    expect(calls(SIMULATION)).toEqual([]);
    facade.toggleActionPlanSimulation(true);
    expect(calls(SIMULATION)).toHaveLength(count);
  });

  it('tells of failed savings and of a failed simulation, and asks again for each', () => {
    load();
    facade.toggleActionPlanSimulation(true);
    fail(call('products'));
    // The failed savings kept the simulation from being asked for, so switching on again starts
    // with the savings.
    facade.toggleActionPlanSimulation(true);
    answerSavings(500);
    fail(call(SIMULATION));
    expect([events, latest(facade.hasActionPlanSimulationFailed$)]).toEqual([
      ['ERROR_POPUP', 'ERROR_POPUP'],
      true,
    ]);
    facade.toggleActionPlanSimulation(true);
    // The retry comes within the throttle window of the failed request, so it waits until the
    // window is over.
    vi.advanceTimersByTime(1500);
    call(SIMULATION).flush(projection(1000));
    expect(latest(facade.isActionPlanSimulationCurrent$)).toBe(true);
  });

  it('drops a simulation that has waited until after the logout', () => {
    load();
    facade.toggleActionPlanSimulation(true);
    answerSavings(500);
    fail(call(SIMULATION));
    facade.toggleActionPlanSimulation(true);
    // The retry is still waiting when the employee is gone. When its time comes it must raise no
    // further popup.
    TestBed.inject(UserProvider).setEmployeeId(null);
    vi.advanceTimersByTime(1500);
    expect(events).toEqual(['ERROR_POPUP']);
  });

  it('does not let a plan leave out more than the savings', () => {
    // `open` answers the savings with 0, so leaving out 1 is too much: `1 <= 0` is false, whatever
    // the form itself has said.
    open({ unallocableSavings: euro(1) });
    expect(latest(facade.isUnallocableSavingValid$)).toBe(false);
  });
});

describe('the objective check', () => {
  let validated: unknown[];
  let asked: number[];

  beforeEach(() => {
    confirms = true;
    asked = [];
    validated = watch(facade.actionPlanObjectiveValidated$);
    // Plays the page that shows the proposal and confirms at once; whether the employee agrees
    // depends on `confirms`.
    facade.actionPlanObjectiveAdjustmentRequest$.subscribe((request) => {
      asked.push(request.projectedAmount);
      facade.confirmActionPlanObjectiveAdjustment(request);
    });
  });

  // In the first row the sum meets the goal to the cent, so nothing is asked. The others check the
  // cut to cents: 1000.005 gives 1000, and 10234.567 gives 10234.56 instead of .57. 1.15 has to
  // stay, although `1.15 * 100` is 114.99999999999999 in floating point and would be cut to 1.14.
  it.each([
    { goal: 258_294.52, savings: 122_783.7, payments: 135_510.82, questions: 0, objective: 258_294.52 },
    { goal: 1000, savings: 1000, payments: 0.005, questions: 1, objective: 1000 },
    { goal: 9, savings: 10_234.567, payments: 0, questions: 1, objective: 10_234.56 },
    { goal: 9, savings: 1.15, payments: 0, questions: 1, objective: 1.15 },
  ])(
    'validates $objective for a goal of $goal and $savings + $payments',
    ({ goal, savings, payments, questions, objective }) => {
      open({ goalCapital: euro(goal) }, projection(savings, payments));
      facade.verifyActionPlanObjective();
      expect([asked.length, validated.length, latest(facade.actionPlanObjectiveAmount$)]).toEqual([
        questions,
        1,
        objective,
      ]);
    },
  );

  it('changes nothing when the proposal is declined, and proposes it again', () => {
    confirms = false;
    open();
    facade.verifyActionPlanObjective();
    // The request is deleted after a refusal too, so the second check can make the same proposal
    // of 1000 again.
    facade.verifyActionPlanObjective();
    expect([asked, validated, latest(facade.actionPlanObjectiveAmount$)]).toEqual([[1000, 1000], [], 90_000]);
  });

  it('validates an annuity only once it is converted, also one that no longer needs adjusting', () => {
    open({ goalLifeAnnuities: { amount: euro(900), periodicity: 'MONTHLY' } }, projection(812.3456));
    facade.verifyActionPlanObjective();
    // The adjusted 812.34 is stored by now, but without its conversion the objective is not
    // validated. The change has also made the simulation outdated, hence the request on the next
    // line.
    fail(call('goalCapitalSimulations'));
    call(SIMULATION).flush(projection(812.34));
    facade.verifyActionPlanObjective();
    // The second check finds 812.34 on both sides and asks nothing, yet it still has to wait for a
    // conversion.
    expect([asked, validated]).toEqual([[812.3456], []]);
    const conversion = call('goalCapitalSimulations');
    expect(conversion.request.body).toEqual({
      retirementAge: 64,
      goalLifeAnnuities: { amount: euro(812.34), periodicity: 'MONTHLY' },
    });
    conversion.flush({ goalCapital: euro(250_000) });
    expect(validated).toHaveLength(1);
    expect(latest(facade.actionPlan$)).toMatchObject({ goalCapital: 250_000 });
  });

  it('first gets the simulation of a change that was still waiting', () => {
    confirms = false;
    open();
    facade.setActionPlanEvolutionRate('LOW');
    const overtaken = call(SIMULATION);
    // `LOW` has gone out at once, so `HIGH` falls into the throttle window and is still waiting
    // when the check begins.
    facade.setActionPlanEvolutionRate('HIGH');
    facade.verifyActionPlanObjective();
    vi.advanceTimersByTime(1500);
    expect([overtaken.cancelled, asked, events]).toEqual([true, [], ['OPEN']]);
    // `call` throws unless exactly one request is left, so the check and the throttle must not
    // both have sent `HIGH`.
    call(SIMULATION).flush(projection(2000));
    expect([asked, events]).toEqual([[2000], ['OPEN', 'CLOSE']]);
  });

  it('first gets savings that had failed, and says so when it cannot', () => {
    confirms = false;
    load();
    facade.toggleActionPlanSimulation(true);
    fail(call('products'));
    // The check fetches the savings itself, under an overlay. When they fail again, it closes as
    // failed and a popup follows.
    facade.verifyActionPlanObjective();
    fail(call('products'));
    expect(events).toEqual(['ERROR_POPUP', 'OPEN', 'CLOSE failed', 'ERROR_POPUP']);
    facade.verifyActionPlanObjective();
    answerSavings(500);
    call(SIMULATION).flush(projection(700));
    // One simulation served the whole check: none is left over, and the employee was asked once.
    expect([asked, calls(SIMULATION), latest(facade.currentSavingAmount$)]).toEqual([[700], [], 500]);
  });

  it('ends with the visit', () => {
    open();
    facade.setActionPlanEvolutionRate('HIGH');
    facade.verifyActionPlanObjective();
    facade.toggleActionPlanSimulation(false);
    // Leaving cancels what is under way. The overlay closes as failed, but no popup follows, since
    // nothing went wrong.
    expect(calls(SIMULATION).map(({ cancelled }) => cancelled)).toEqual([true, true]);
    expect(events).toEqual(['OPEN', 'CLOSE failed']);
  });
});
