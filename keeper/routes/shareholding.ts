/*
 * Presents the share offer open to an employee: its terms and calendar, what has been paid in,
 * what is subscribed, and its documents. Each route reaches the offer through `offerOf`, so an
 * employee without one gets a 404 everywhere. The calendar is not stored but counted back from
 * today on each call, which keeps the offer in the phase that its price and the switch call for,
 * however far the world's day moves.
 */
import type { ShareholdingOperationRecord } from '@core/models/transaction';
import type { ShareholdingEventType } from '@core/models/shareholding-values';
import { pdf } from '../documents/pdf';
import type { Api, Call } from '../http/api';
import { notFound } from '../http/failure';
import { originOf } from '../identity/page';
import { addDays, at } from '../world/day';
import { euros } from '../world/savings/amounts';
import { purchaseNeeded, type ShareOffer } from '../world/savings/bonuses/share-offer';
import { defineSwitch } from '../world/switches';
import { readAt } from './file';

const awaitsPrice = defineSwitch(
  'sharePriceFixing',
  'Share offer: reservations are closed and the price is being fixed, so its card opens the service',
);

const offerOf = ({ employee }: Call): ShareOffer => {
  if (!employee.shareOffer) throw notFound('no operation is current');
  return employee.shareOffer;
};

/** Shares are reserved until their price is fixed, and subscribed afterwards. */
const operationOf = (call: Call): ShareholdingOperationRecord => {
  const { id, name, hasSocialShares, price: fixedPrice } = offerOf(call).terms;
  const isFixing = awaitsPrice(call.world);
  // While the price is being fixed it is withheld even if the terms hold one. The answer then has
  // no `employeeSubscriptionPrice` key at all, because spreading undefined adds nothing.
  const price = isFixing ? undefined : fixedPrice;
  const { today } = call.world;
  // Places the opening so that today falls inside the wanted period: 40 days ago lies within 31 to
  // 59, the fixing of the price; 90 within 60 to 120, the subscription; and 10 within 0 to 30, the
  // reservation. These offsets and the bounds of the periods below must be changed together.
  const opened = addDays(today, isFixing ? -40 : price ? -90 : -10);
  // Both ends belong to the period, and the last day runs until 23:59. As the periods neither
  // overlap nor leave a gap, exactly one of them is current.
  const period = (type: ShareholdingEventType, from: number, to: number) => ({
    isCurrent: addDays(opened, from) <= today && today <= addDays(opened, to),
    employeeDateVisibilityEnabled: true,
    startDate: at(addDays(opened, from)),
    endDate: at(addDays(opened, to), '23:59:00'),
    type,
  });
  const ostrina = `${call.world.strangersOf(originOf(call.context))}/ostrina`;
  return {
    operationId: id,
    operationName: name,
    employeeVisibilityEnabled: true,
    hasSocialShares,
    logoURIs: ['logo.svg'],
    fileApiUrl: { href: `${ostrina}/` },
    ostrinaUrl: { href: `${ostrina}/operations/${id}` },
    employeeCalendar: {
      calendarPeriods: [
        period('RESERVATION', 0, 30),
        period('SHARE_PRICE_FIXING', 31, 59),
        period('SUBSCRIPTION', 60, 120),
      ],
    },
    transactionTypes: [
      { id: 'PROFIT_SHARINGS', label: call.say('Votre prime', 'Your bonus') },
      { id: 'INVESTMENT_DEMANDS', label: call.say('Un versement', 'A payment') },
    ],
    ...(price && { employeeSubscriptionPrice: euros(price) }),
    documents: [
      { type: 'BROCHURE', name: call.say('Brochure', 'Brochure'), filename: 'brochure.pdf' },
      { type: 'CGS', name: call.say('Conditions de souscription', 'Terms'), filename: 'conditions.pdf' },
      { type: 'LINK', name: call.say('En savoir plus', 'Learn more'), filename: `${ostrina}/more` },
    ],
    videos: [
      {
        entitled: call.say('L’opération en 2 minutes', 'The offer in 2 minutes'),
        url: 'https://www.youtube.com/watch?v=share-offer',
      },
    ],
  };
};

/** Shares of the company, which the employee buys with a bonus or a payment. */
export const addShareholdingRoutes = (api: Api): void => {
  api.get('transaction.shareholdingOperation', (call) => operationOf(call));
  api.get('transaction.shareholdingContribution', (call) => {
    const contribution = offerOf(call).contribution();
    const { received, left } = contribution;
    // The maximum includes what was already paid, so it does not shrink as payments come in: with
    // 300 received and 700 left, it is 1000.
    return {
      maximum: euros(received + left),
      received: euros(received),
      remaining: { amount: euros(left), paymentNeeded: euros(purchaseNeeded(contribution)) },
    };
  });
  api.get('ostrina.subscription', (call) => {
    const { paid } = offerOf(call);
    // A paid sum of 0 counts as no subscription, just like a missing one.
    if (!paid) throw notFound('nothing is subscribed yet');
    // `paid` is in cents and the answer is a bare number in euros, so 12345 becomes 123.45.
    return { totalAmount: paid / 100 };
  });
  api.get('ostrina.operationFile', (call) => {
    const name = call.required('filename');
    // The offer is looked up before `readAt` is called, so a missing offer is answered first. The
    // file is made on the spot: whatever name is asked for gives a PDF titled with the name of the
    // offer, with the file name as its only line.
    const { terms } = offerOf(call);
    return readAt(call, () => pdf(name, terms.name, [name]));
  });
};
