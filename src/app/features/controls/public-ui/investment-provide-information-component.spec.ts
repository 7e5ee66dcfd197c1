/*
 * Checks the questionnaire together with the real controls store, with HTTP replaced by Angular's
 * testing controller. Every test starts from show(), which fills the store, renders the component
 * and answers its request for the lists. The helpers it returns act through checkboxes and child
 * components, then wait for the fixture to settle and give back the form's validity, so one
 * expectation covers both the step and its effect. The tests cover the bracket text, the wealth
 * answers across changing lists, and the proofs of a payment's origin.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { By } from '@angular/platform-browser';
import { provideTestApp, render } from '@core/testing/test-app';
import { SettingFacade } from '@features/reference/public';
import { UploadedFile } from '@widgets/upload/uploaded-file';
import { DocumentZone } from '../components/document-zone';
import { SingleChoiceQuestion } from '../components/single-choice-question';
import { type ControlsState, ControlsStore } from '../data/controls-store';
import { InvestmentProvideInformationComponent } from './investment-provide-information-component';

/**
 * The codes also serve as labels, so the tests can find a checkbox by its code.
 */
const LISTS = {
  PROFESSION: ['MANAGER'],
  GROSS_ANNUAL_PROFESSIONAL_INCOME: ['HIGH'],
  OTHER_GROSS_ANNUAL_INCOME: ['NONE'],
  OVERALL_WEALTH: ['HOUSE', 'SHARES'],
  TOTAL_WEALTH_AMOUNT: ['SMALL'],
  PAYMENT_ORIGIN: ['SAVINGS', 'INHERITANCE', 'DONATION'],
};
const CONFIRM = 'confirm-label';

async function show(controls: Partial<ControlsState>) {
  TestBed.configureTestingModule({ providers: [provideTestApp({ employeeId: '12-3' })] });
  const http = TestBed.inject(HttpTestingController);
  const store = TestBed.inject(ControlsStore);
  // Done before rendering, so that the component finds this state when it is created.
  store.patchState(controls);
  const { fixture, component, element } = await render(InvestmentProvideInformationComponent);
  const goToNext = vi.fn();
  component.goToNext.subscribe(goToNext);

  // Validity is read after the fixture is stable, because it follows from signals and effects that
  // need a turn to run.
  const isValid = async () => {
    await fixture.whenStable();
    return component.isFormValid();
  };
  const deliver = (lists: typeof LISTS) => {
    const items = Object.entries(lists).map(([type, codes]) => ({
      type,
      values: codes.map((code) => ({ code, label: code })),
    }));
    // expectOne also checks the number of requests: none, or two, would fail the test here.
    http.expectOne(({ url }) => url.endsWith('/kycValues')).flush({ items });
    return isValid();
  };
  await deliver(LISTS);
  return {
    component,
    element,
    store,
    http,
    goToNext,
    // Loads through the facade rather than the component, as if another part of the app had
    // refreshed the lists.
    reload: (lists: typeof LISTS) => {
      TestBed.inject(SettingFacade).loadCustomerKnowledgeRepositories().subscribe();
      return deliver(lists);
    },
    // Clicks every box whose label contains one of the texts, so a second call with the same text
    // unticks it. The clicks follow the order of the page, not that of the arguments.
    toggle: (...labels: string[]) => {
      for (const box of element.querySelectorAll('label')) {
        if (labels.some((label) => box.textContent.includes(label))) box.querySelector('input')?.click();
      }
      return isValid();
    },
    chooseFirstAnswers: () => {
      for (const { componentInstance } of fixture.debugElement.queryAll(By.directive(SingleChoiceQuestion))) {
        const { control, options } = componentInstance as SingleChoiceQuestion;
        // Sets the control directly, since what matters here is the answer and not how the options
        // are displayed.
        control().setValue(options()[0]?.code ?? null);
      }
      return isValid();
    },
    // Replaces the zone's files by emitting as the zone would; without names it empties the zone.
    attach: (...names: string[]) => {
      const zone = fixture.debugElement.query(By.directive(DocumentZone)).componentInstance as DocumentZone;
      zone.filesUpdated.emit(names.map((name) => new UploadedFile(new File(['x'], name))));
      return isValid();
    },
  };
}

it.each([
  [2500, 'regulatory-info-bracket'],
  [1, 'regulatory-info-default'],
  [-1, 'regulatory-info-default'],
  [0, undefined],
  [null, undefined],
])('explains the bracket %s with %s', async (bracket, text) => {
  const { element } = await show({ bracket });
  // With no such text, exec gives null and the result is undefined. A bracket of 0 is thus treated
  // like a missing one, while -1 still gets the default text.
  expect(/regulatory-info-(bracket|default)/.exec(element.textContent)?.[0]).toBe(text);
});

it('wants every wealth answer, and keeps those that later lists still offer', async () => {
  const { component, store, http, goToNext, toggle, chooseFirstAnswers, reload } = await show({
    isWealthRequired: true,
  });
  // Still invalid, because the single-choice questions have no answer yet.
  expect(await toggle('SHARES', CONFIRM)).toBe(false);
  expect(await chooseFirstAnswers()).toBe(true);
  // This second click unticks SHARES, which leaves no kind of wealth selected.
  expect(await toggle('SHARES')).toBe(false);
  expect(await toggle('SHARES', 'HOUSE')).toBe(true);

  // Equal lists keep the form as it is. The next ones drop HOUSE, but SHARES is still offered and
  // suffices.
  expect(await reload(LISTS)).toBe(true);
  const fewer = { ...LISTS, OVERALL_WEALTH: ['SHARES', 'ART'] };
  expect(await reload(fewer)).toBe(true);
  // MANAGER is no longer offered, so the profession is unanswered again. The submit that follows
  // must send nothing, as verify() confirms.
  expect(await reload({ ...fewer, PROFESSION: ['WORKER'] })).toBe(false);
  component.submit();
  http.verify();

  await chooseFirstAnswers();
  component.submit();
  // The second press comes while the first save is pending. Had it sent a request too, expectOne
  // would find two.
  component.submit();
  const save = http.expectOne(({ url }) => url.endsWith('/12-3/wealth'));
  // HOUSE was ticked earlier but left with the shorter list, so it must not be sent.
  expect(save.request.body).toMatchObject({ professionCode: 'WORKER', overallWealthCodes: ['SHARES'] });
  // Moving on has to wait for the server's answer, which the flush delivers.
  expect(goToNext).not.toHaveBeenCalled();
  save.flush(save.request.body as object);
  expect(goToNext).toHaveBeenCalledOnce();
  expect(store.state).toMatchObject({ isWealthSaved: true, paymentOrigin: null });
});

describe('the origin of a payment', () => {
  const controls = { isPaymentOriginRequired: true, originCodesThatNeedsProof: ['DONATION', 'INHERITANCE'] };

  it('needs one file for all origins that want a proof, and sends nothing', async () => {
    const { component, element, store, http, goToNext, toggle, attach } = await show(controls);
    // Confirming is not enough as long as no origin is ticked.
    expect(await toggle(CONFIRM)).toBe(false);
    expect(await toggle('INHERITANCE', 'DONATION')).toBe(false);
    // The list follows originCodesThatNeedsProof, so DONATION comes first although it is last
    // among the offered origins.
    expect(Array.from(element.querySelectorAll('li'), (item) => item.textContent)).toEqual([
      'DONATION',
      'INHERITANCE',
    ]);
    // One file covers both origins; taking it away makes the form invalid again.
    expect(await attach('deed.pdf')).toBe(true);
    expect(await attach()).toBe(false);
    await attach('deed.pdf');

    component.submit();
    // The origin is kept in the store for the payment, so no request may be open after submit().
    http.verify();
    expect(goToNext).toHaveBeenCalledOnce();
    expect(store.state).toMatchObject({
      wealth: null,
      paymentOrigin: { codes: ['INHERITANCE', 'DONATION'], idDocFNet: null },
    });
    expect(store.state.paymentOriginDocumentsToUpload).toHaveLength(1);
  });

  it('forgets the proof of an origin that was unticked', async () => {
    const { component, store, toggle, attach } = await show(controls);
    // SAVINGS needs no proof and stays ticked throughout, so the form can be valid without a file
    // later on.
    await toggle('SAVINGS', 'DONATION', CONFIRM);
    await attach('deed.pdf');
    await toggle('DONATION');
    // The file given for DONATION must not count for INHERITANCE.
    expect(await toggle('INHERITANCE'), 'the new zone is empty').toBe(false);
    await attach('will.pdf');
    expect(await toggle('INHERITANCE')).toBe(true);
    component.submit();
    // will.pdf was attached when INHERITANCE was unticked, so submit() has to clear it.
    expect(store.state.paymentOriginDocumentsToUpload).toEqual([]);
  });
});
