import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideTestApp, render } from '@core/testing/test-app';
import { ID_CHARITIES } from '../../models/bo-place';
import { option } from '../../testing/fixtures';
import { BoSynthesis } from './bo-synthesis';

const inputs = {
  replyType: 'INVEST_ALL',
  boPlace: {
    profitSharingId: 'a',
    productsGroupByCode: [],
    donationProduct: { id: ID_CHARITIES, funds: [], charities: [{ id: 1, label: 'Forêts' }] },
  },
  boPlaceReply: { products: [{ id: ID_CHARITIES, funds: [], charities: [{ id: 1, amount: 4.56 }] }] },
};

async function showDonation(answer: object | null) {
  TestBed.configureTestingModule({ providers: provideTestApp({ employeeId: '7' }) });
  const { fixture, component, element } = await render(BoSynthesis, inputs);
  const validity: boolean[] = [];
  component.formValidationChange.subscribe((isValid) => validity.push(isValid));
  TestBed.inject(HttpTestingController)
    .expectOne(({ url }) => url.includes('profitSharingOptions'))
    .flush(answer, answer ? {} : { status: 500, statusText: 'Error' });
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
  expect(validity).toEqual([true]);
  expect(box).toBeNull();
});

it('a donation through an intermediary waits for its consent', async () => {
  const { fixture, validity, box } = await showDonation(optionsWith(true));
  expect(validity).toEqual([]);
  box?.click();
  await fixture.whenStable();
  box?.click();
  await fixture.whenStable();
  expect(validity).toEqual([true, false]);
});
