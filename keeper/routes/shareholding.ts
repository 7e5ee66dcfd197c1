import type { ShareholdingOperationRecord } from '@core/models/transaction';
import { pdf } from '../documents/pdf';
import type { Api, Call } from '../http/api';
import { notFound } from '../http/failure';
import { originOf } from '../identity/page';
import { addMonths, at, type Day } from '../world/day';
import { cents, euros, sumOf } from '../world/savings/amounts';
import { SHARES } from '../world/savings/bonuses';
import { readAt } from './file';

/** The company's shares are on offer for five more weeks. */
const operationOf = (call: Call): ShareholdingOperationRecord => {
  const { today } = call.world;
  const period = (type: 'RESERVATION' | 'SUBSCRIPTION', start: Day, end: Day) => ({
    isCurrent: start <= today && today <= end,
    employeeDateVisibilityEnabled: true,
    startDate: at(start),
    endDate: at(end, '23:59:00'),
    type,
  });
  const opened = addMonths(today, -1);
  const ostrina = `${call.world.strangersOf(originOf(call.context))}/ostrina`;
  return {
    operationId: 'CORVANE-12',
    operationName: 'Corvane Ensemble',
    employeeVisibilityEnabled: true,
    hasSocialShares: false,
    logoURIs: ['corvane.svg'],
    fileApiUrl: { href: `${ostrina}/` },
    ostrinaUrl: { href: `${ostrina}/operations/CORVANE-12` },
    employeeCalendar: {
      calendarPeriods: [
        period('RESERVATION', addMonths(today, -3), addMonths(today, -2)),
        period('SUBSCRIPTION', opened, addMonths(today, 1)),
      ],
    },
    transactionTypes: [
      { id: 'PROFIT_SHARINGS', label: call.say('Votre prime', 'Your bonus') },
      { id: 'INVESTMENT_DEMANDS', label: call.say('Un versement', 'A payment') },
    ],
    employeeSubscriptionPrice: { value: 58.4, currencyCode: 'EUR' },
    documents: [
      { type: 'BROCHURE', name: call.say('Brochure', 'Brochure'), filename: 'brochure.pdf' },
      { type: 'CGS', name: call.say('Conditions de souscription', 'Terms'), filename: 'conditions.pdf' },
      { type: 'LINK', name: call.say('En savoir plus', 'Learn more'), filename: `${ostrina}/more` },
    ],
    videos: [
      { entitled: call.say('L’opération en 2 minutes', 'The offer in 2 minutes'), url: `${ostrina}/video` },
    ],
  };
};

const checkOffer = ({ employee }: Call): void => {
  if (!employee.hasShareholding) throw notFound('no operation is current');
};

/** Shares of the company, which the employee buys with a bonus or a payment. */
export const addShareholdingRoutes = (api: Api): void => {
  api.get('transaction.shareholdingOperation', (call) => {
    checkOffer(call);
    return operationOf(call);
  });
  api.get('transaction.shareholdingContribution', (call) => {
    checkOffer(call);
    const { contribution, received, payment } = SHARES;
    return {
      maximum: euros(contribution + received),
      received: euros(received),
      remaining: { amount: euros(contribution), paymentNeeded: euros(payment) },
    };
  });
  api.get('ostrina.subscription', (call) => {
    checkOffer(call);
    const total = sumOf(call.employee.bonuses.replies, ({ amountInvestedInShareholding }) =>
      cents(amountInvestedInShareholding ?? 0),
    );
    if (!total) throw notFound('nothing is subscribed yet');
    return { totalAmount: total / 100 };
  });
  api.get('ostrina.operationFile', (call) => {
    const name = call.required('filename');
    return readAt(call, () => pdf(name, 'Corvane Ensemble', [name]));
  });
};
