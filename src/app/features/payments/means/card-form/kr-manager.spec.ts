/*
 * Runs KrManager against a fake vendor library, with the loader's load replaced by a spy. The fake
 * keeps the listeners the manager registers, so a test can play the vendor by calling ready,
 * submit or fail itself. Everything the manager emits, except its ready event, lands in one list
 * as a short word, which lets one comparison check both what was reported and that nothing else
 * was. Initialisation is asynchronous and queued, so a test has to settle after initKR or
 * destroyKr before it looks at the result.
 */
import { TestBed } from '@angular/core/testing';
import { CardVendorLoader, type VendorAnswer, type VendorError, type VendorLibrary } from './card-vendor';
import { type CardFormSettings, KrManager } from './kr-manager';

/**
 * Builds a new object on each call. The manager tells forms apart by object identity, so a test
 * that closes a form must pass destroyKr the same object it gave to initKR.
 */
const settings = (fields?: Partial<CardFormSettings>): CardFormSettings => ({
  publicKey: '12345678:testpublickey_a',
  urlApi: 'https://vendor.example',
  lang: 'fr-FR',
  formToken: 'first',
  containerId: '#form',
  allowRunning: false,
  paymentMonth: null,
  paymentYear: null,
  ...fields,
});
/**
 * A timer callback runs after the pending promise callbacks have drained, so one call carries the
 * manager's queue as far as it can go.
 */
const settle = (): Promise<void> => new Promise((resolve) => setTimeout(resolve));

function setUp() {
  const vendor = {
    token: null as unknown,
    shown: [] as unknown[],
    ready: undefined as (() => void) | undefined,
    submit: undefined as ((answer: VendorAnswer) => boolean) | undefined,
    fail: undefined as ((error: VendorError) => void) | undefined,
  };
  const library: VendorLibrary = {
    // Records the token at configuration, while showForm copies whatever token is current at
    // showing. Interleaved initialisations would therefore show up as a wrong entry in shown.
    setFormConfig: ({ formToken }) => {
      vendor.token = formToken;
      return Promise.resolve({ library });
    },
    attachForm: () => Promise.resolve({ library, result: { formId: 'form' } }),
    showForm: () => Promise.resolve(vendor.shown.push(vendor.token)),
    onFormReady: (listener) => (vendor.ready = listener),
    onSubmit: (listener) => (vendor.submit = listener),
    onError: (listener) => (vendor.fail = listener),
  };
  const load = vi.spyOn(TestBed.inject(CardVendorLoader), 'load').mockResolvedValue(library);
  const manager = TestBed.inject(KrManager);
  const heard: string[] = [];
  manager.krSubmit$.subscribe(() => heard.push('paid'));
  manager.krUndecided$.subscribe(() => heard.push('undecided'));
  // Takes the most specific detail first: an unpaid order has a null errorCode and is heard by its
  // detailedStatus, and an error with neither is heard as 'failure'.
  manager.krError$.subscribe((error) => heard.push(error.errorCode ?? error.detailedStatus ?? 'failure'));
  return { vendor, library, load, manager, heard };
}

describe('KrManager', () => {
  it.each<[string, Partial<CardFormSettings>, string]>([
    ['PAID', {}, 'paid'],
    ['PAID', { paymentMonth: 6, paymentYear: 2030 }, 'paid'],
    ['PAID', { paymentMonth: 7, paymentYear: 2030 }, 'CLIENT_999'],
    ['PAID', { paymentMonth: 1, paymentYear: 2031 }, 'CLIENT_999'],
    ['RUNNING', {}, 'undecided'],
    ['RUNNING', { allowRunning: true }, 'paid'],
    ['UNPAID', {}, 'REFUSED'],
  ])(
    'takes %s with %j, for a card that expires in June 2030, as %s',
    async (orderStatus, fields, outcome) => {
      // Expiry is compared in months: June 2030 gives 2030 * 12 + 6 = 24366. A payment in the same
      // month is accepted, July 2030 gives 24367 and January 2031 gives 24373, so both are
      // refused.
      const { vendor, manager, heard } = setUp();
      manager.initKR(settings(fields));
      await settle();
      const transactionDetails = { cardDetails: { expiryMonth: 6, expiryYear: 2030 } };
      const isKept = vendor.submit?.({
        clientAnswer: { orderStatus, transactions: [{ detailedStatus: 'REFUSED', transactionDetails }] },
      });
      expect(heard).toEqual([outcome]);
      // The listener returns false for the expiry refusal alone; an unpaid or undecided order
      // still returns true.
      expect(isKept).toBe(outcome !== 'CLIENT_999');
    },
  );

  it('keeps a form that was left while the script loaded from disturbing the next one', async () => {
    const { vendor, load, manager, heard } = setUp();
    let fail = (): void => undefined;
    // Only the first load hangs until fail is called. The second form falls back to the resolved
    // library.
    load.mockReturnValueOnce(new Promise((_, reject) => (fail = () => reject(new Error('offline')))));
    const first = settings();
    manager.initKR(first);
    await settle();
    manager.initKR(settings({ formToken: 'second' }));
    // The second form is already the latest, so this call must change nothing.
    manager.destroyKr(first);
    await settle();
    // The second form waits in the queue behind the first one's pending load.
    expect(vendor.shown).toEqual([]);

    fail();
    await settle();
    expect(vendor.shown).toEqual(['second']);
    expect(vendor.token).toBe('second');
    expect(heard).toEqual([]);
  });

  it('leaves the library without a token once its form is closed', async () => {
    const { vendor, manager } = setUp();
    const form = settings();
    manager.initKR(form);
    await settle();
    manager.destroyKr(form);
    await settle();
    expect(vendor.token).toBeNull();
  });

  it('takes an error for a failure to load until the form is ready', async () => {
    const { vendor, manager, heard } = setUp();
    manager.initKR(settings());
    await settle();
    vendor.fail?.({ errorCode: 'PSP_999' });
    vendor.ready?.();
    vendor.fail?.({ errorCode: 'PSP_999' });
    expect(heard).toEqual(['failure', 'PSP_999']);
  });

  it('reports no failure of a form that has paid and cannot be removed', async () => {
    const { library, manager, heard } = setUp();
    // The first initialisation does not reach this, because the manager holds no library until a
    // form is attached. Only the removal meets the rejection.
    library.removeForms = () => Promise.reject(new Error('removed already'));
    const form = settings();
    manager.initKR(form);
    await settle();
    manager.destroyKr(form);
    await settle();
    expect(heard).toEqual([]);
  });

  it.each([{ urlApi: 'javascript:1' }, { publicKey: '1:publickey_a' }])(
    'reports %j as a failure',
    async (fields) => {
      const { load, manager, heard } = setUp();
      // Puts the real load back, so the failure comes from the loader itself and must travel
      // through the manager's catch.
      load.mockRestore();
      manager.initKR(settings(fields));
      await settle();
      expect(heard).toEqual(['failure']);
    },
  );
});
