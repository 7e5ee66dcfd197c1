import type { PaymentMethod, TaxInformationDocument } from '@core/models/transaction';
import type { PayoutFamily } from '@core/models/redemption-values';
import type { ItemsList } from '@core/models/common';
import { noticesOf } from '../documents/notices';
import { pdf } from '../documents/pdf';
import type { Api, Call } from '../http/api';
import { notFound } from '../http/failure';
import { pathOf, type Place } from '../http/route-table';
import { day, oneOf } from '../http/shape';
import { originOf } from '../identity/page';
import { addYears, yearOf } from '../world/day';
import { euros, sumOf } from '../world/savings/amounts';
import { OperationReader } from '../world/savings/answers/operations';
import type { Operation } from '../world/savings/portfolio';
import { readAt } from './file';

export const holderOf = ({ employee: { person } }: Call<unknown>): string =>
  `${person.firstName} ${person.lastName}`;

/** The whole address of something below a route, for links that the app follows as they are. */
export const addressOf = (call: Call<unknown>, place: Place, values: Record<string, string> = {}): string =>
  `${originOf(call.context)}${pathOf(place, { employeeId: call.employee.id, ...values })}`;

export const readerOf = ({ employee, say }: Call<unknown>): OperationReader =>
  new OperationReader(employee.portfolio, employee.id, employee.record.companyLabel ?? '', say);

export const operationOf = (call: Call<unknown>, name = 'operationId'): Operation => {
  const operation = call.employee.portfolio.operation(call.param(name));
  if (!operation) throw notFound(`there is no operation "${call.param(name)}"`);
  return operation;
};

/** To the bank account when there is one, else by a check that goes to the postal address. */
export const paymentMethodsOf = ({ employee: { record, bankDetails, bankLocked } }: Call<unknown>) => {
  const channel = bankLocked ? 'CUSTOMER_SERVICE' : 'SELF_SERVICE';
  const method = (family: PayoutFamily, isEnabled: boolean, fee: number): PaymentMethod => ({
    isEnabled,
    method: family,
    methodFamily: family,
    sender: 'VELMORA_QUILLANE',
    recipient: { type: 'EMPLOYEE' },
    isImposed: false,
    administrativeFees: { employeeSupported: { includingTaxAmount: euros(fee) } },
    bankAccountModificationChannel: channel,
    ...(family === 'TRANSFER' &&
      bankDetails && {
        bankAccount: {
          bban: bankDetails.bban,
          bic: bankDetails.bic,
          countryCode: bankDetails.ibanCountryCode,
          key: bankDetails.ibanKey,
          bankName: bankDetails.bankName,
          type: bankDetails.type,
        },
      }),
    ...(family === 'CHECK' &&
      record.address && { address: { ...record.address, modificationChannel: channel } }),
  });
  return { items: [method('TRANSFER', !!bankDetails, 0), method('CHECK', !bankDetails, 1_200)] };
};

const taxDocuments = (call: Call, year: number): TaxInformationDocument[] => {
  const { operations, ledger } = call.employee.portfolio;
  const ofYear = operations.filter(({ askedOn }) => yearOf(askedOn) === year);
  const invested = ledger.lots.filter((lot) => lot.nature === 'VER' && yearOf(lot.day) === year);
  const bonuses = invested.filter(({ origin }) => origin === 'INT' || origin === 'RSB');
  const deductible = invested.filter(({ subCompartment }) => subCompartment === 'ALLOWABLE_PAYMENTS');
  const file = (type: 'IFU' | 'ATTFIS' | 'C_PERC') => [
    {
      id: '1',
      type,
      url: addressOf(call, 'transaction.taxInformationDocuments/:fileId', { fileId: `${type}-${year}` }),
    },
  ];
  const { say } = call;
  return [
    ...(bonuses.length
      ? [
          {
            id: `${year}1`,
            type: 'PROFIT_SHARINGS_ATTESTATION' as const,
            year,
            transactions: [
              {
                type: 'PROFIT_SHARINGS',
                label: say('Intéressement et participation investis', 'Bonuses and profit sharing invested'),
                amount: euros(sumOf(bonuses, ({ cents }) => cents)),
              },
            ],
            files: file('ATTFIS'),
          },
        ]
      : []),
    ...(deductible.length
      ? [
          {
            id: `${year}2`,
            type: 'PERCO_ATTESTATION' as const,
            year,
            transactions: [
              {
                type: 'DEDUCTIBLE_INVESTMENT',
                label: say('Versements déductibles', 'Deductible payments'),
                frenchAdministrationCorrespondenceCodes: ['6NS'],
                amount: euros(sumOf(deductible, ({ cents }) => cents)),
              },
            ],
            files: file('C_PERC'),
          },
        ]
      : []),
    ...(ofYear.some(({ kind }) => kind === 'INCOMES' || kind === 'PAYMENT_DEMANDS')
      ? [{ id: `${year}3`, type: 'IFU' as const, year, transactions: [], files: file('IFU') }]
      : []),
  ];
};

/** What has happened to the savings, how it is paid out, and the papers about it. */
export const addTransactionRoutes = (api: Api): void => {
  api.get('transaction.transactions', (call) => ({
    items: readerOf(call).list(
      day(call.query('fromDate') ?? addYears(call.world.today, -5), 'fromDate'),
      day(call.query('toDate') ?? call.world.today, 'toDate'),
      call.listed('status'),
    ),
  }));
  api.get('transaction.investmentDemands/:operationId', (call) =>
    readerOf(call).investment(operationOf(call)),
  );
  api.get('transaction.paymentDemands/:operationId', (call) => readerOf(call).payment(operationOf(call)));
  api.get('transaction.fundDividends/:operationId', (call) => readerOf(call).dividend(operationOf(call)));
  api.get('transaction.bcaIncomes/:operationId', (call) => readerOf(call).income(operationOf(call)));
  api.get('transaction.unitsAdjustments/:operationId', (call) =>
    readerOf(call).adjustment(operationOf(call)),
  );

  api.get('transaction.paymentMethods', (call): ItemsList<PaymentMethod> => {
    oneOf(
      'MANDATORY',
      'COMPLEMENTARY',
      'REDEMPTION_REQUEST',
      'AVAILABILITY',
    )(call.required('nature'), 'nature');
    return paymentMethodsOf(call);
  });

  api.get('transaction.documents', (call) => {
    const pageSize = Number(call.query('pageSize') ?? 20);
    const pageNumber = Number(call.query('pageNumber') ?? 1);
    const since = day(call.query('startDate') ?? addYears(call.world.today, -1), 'startDate');
    const all = noticesOf(call.employee.portfolio, holderOf(call), since);
    return {
      items: all.slice((pageNumber - 1) * pageSize, pageNumber * pageSize).map(({ id, date, type }) => ({
        date,
        type,
        accountManagerCompany: { label: 'Velmora Quillane' },
        _links: [{ href: addressOf(call, 'transaction.documents/:documentId', { documentId: id }) }],
      })),
      additionalInformation: { currentCompanyLabel: call.employee.record.companyLabel },
      page: { pageNumber, pageSize, totalElements: all.length, totalPages: Math.ceil(all.length / pageSize) },
    };
  });
  api.get('transaction.documents/:documentId', (call) => {
    const all = noticesOf(call.employee.portfolio, holderOf(call), '2014-01-01');
    const notice = all.find(({ id }) => id === call.param('documentId'));
    if (!notice) throw notFound('there is no such document');
    return readAt(call, () => notice.open(call.say));
  });

  api.get('transaction.taxInformationDocuments', (call) => {
    const last = yearOf(call.world.today) - 1;
    const years = Array.from({ length: 5 }, (_, index) => last - index);
    return {
      items: years.flatMap((year) => taxDocuments(call, year)),
      additionalInformation: { limitYear: last - 4 },
    };
  });
  api.get('transaction.taxInformationDocuments/:fileId', (call) => {
    const name = call.param('fileId');
    return readAt(call, () =>
      pdf(`${name}.pdf`, call.say('Document fiscal', 'Tax document'), [
        holderOf(call),
        name.replace('-', ' '),
      ]),
    );
  });

  api.get('transaction.transactionTypeContacts', (call) => {
    call.required('transactionType');
    const code = call.query('managerCompanyCode');
    const companies = [
      {
        code: 'KVO',
        label: 'Velmora Quillane',
        emails: ['documents@velmora.example'],
        addresses: [{ lines: ['8 QUAI DES TANNEURS'], zipCode: '69002', city: 'LYON', country: 'FRANCE' }],
      },
      {
        code: 'BRV',
        label: 'Brevalt',
        emails: ['documents@brevalt.example'],
        addresses: [{ lines: ['40 COURS VOLTAIRE'], zipCode: '33000', city: 'BORDEAUX', country: 'FRANCE' }],
      },
    ];
    return { items: [{ accountManagerCompanies: companies.filter((one) => !code || one.code === code) }] };
  });

  api.get('transaction.gatewayTime', ({ employee }) => ({
    items: employee.portfolio.operations
      .filter(({ kind }) => kind === 'GATEWAYTIME')
      .map(({ id, askedOn, status }) => ({ id, date: askedOn, status })),
  }));
};
