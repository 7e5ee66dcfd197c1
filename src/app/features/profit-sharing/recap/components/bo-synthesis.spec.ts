/*
 * Checks when a synthesis with a donation reports itself valid, depending on what the
 * profit-sharing options say about the charity. Each case renders the component, answers the
 * pending HTTP request and compares the whole sequence of emitted validity values.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideTestApp, render } from '@core/testing/test-app';
import { ProfitSharingTransactionFacade } from '../../data/profit-sharing-transaction-facade';
import { ID_CHARITIES } from '../../models/bo-place';
import { option } from '../../testing/fixtures';
import { BoSynthesis } from './bo-synthesis';

/**
 * Charity id 1 links the placement, the reply and the options; changing it in one place breaks the
 * match.
 */
const inputs = {
  replyType: 'INVEST_ALL',
  boPlace: {
    profitSharingId: 'a',
    productsGroupByCode: [],
    donationProduct: { id: ID_CHARITIES, funds: [], charities: [{ id: 1, label: 'Forêts' }] },
  },
  boPlaceReply: { products: [{ id: ID_CHARITIES, funds: [], charities: [{ id: 1, amount: 4.56 }] }] },
};

beforeEach(() => void TestBed.configureTestingModule({ providers: provideTestApp({ employeeId: '7' }) }));

/**
 * `expectOne` fails unless exactly one matching request is pending, so this also proves that a
 * request was made. Null stands for a server error.
 */
const answerOptions = (answer: object | null) =>
  TestBed.inject(HttpTestingController)
    .expectOne(({ url }) => url.includes('profitSharingOptions'))
    .flush(answer, answer ? {} : { status: 500, statusText: 'Error' });

async function showDonation(answer: object | null) {
  const { fixture, component, element } = await render(BoSynthesis, inputs);
  const validity: boolean[] = [];
  // Subscribed before the request is answered, so that what the answer triggers is recorded.
  component.formValidationChange.subscribe((isValid) => validity.push(isValid));
  answerOptions(answer);
  await fixture.whenStable();
  return { fixture, validity, box: element.querySelector<HTMLInputElement>('input[type=checkbox]') };
}

const optionsWith = (intermediaryPayment: boolean) => ({
  items: [option({ charities: [{ id: 1, label: 'Forêts', intermediaryPayment }] })],
});

it.each([
  ['say that the charity is paid directly', optionsWith(false)],
  ['fail', null],
])('a donation becomes valid only when the options %s', async (_, answer) => {
  const { validity, box } = await showDonation(answer);
  // Exactly one value: nothing was emitted before the answer, and a failed load doesn't block the
  // reply.
  expect(validity).toEqual([true]);
  expect(box).toBeNull();
});

it('a donation through an intermediary waits for its consent, also after options that failed earlier', async () => {
  // Fails a first load before rendering. The component must then send a request of its own, or
  // `expectOne` in `showDonation()` would fail.
  TestBed.inject(ProfitSharingTransactionFacade).loadProfitSharingOptions();
  answerOptions(null);
  const { fixture, validity, box } = await showDonation(optionsWith(true));
  // No value at all, not even false, until the box is used.
  expect(validity).toEqual([]);
  // The first click gives consent and the second withdraws it, hence true and then false. Waiting
  // after each click lets each change be emitted by itself.
  box?.click();
  await fixture.whenStable();
  box?.click();
  await fixture.whenStable();
  expect(validity).toEqual([true, false]);
});
