/*
 * Answers the questions about what has happened to an employee's savings: the history of
 * operations, how money is paid out, and the documents and tax papers that go with it. Most
 * answers are worked out on request from the portfolio and its ledger, with switches and sample
 * settings changing some of them. An `OperationReader` turns stored operations into records, and
 * `addressOf` makes the links that lead from a list to the route serving the file. Amounts are
 * counted in cents inside and pass through `euros` on the way out.
 */
import type {
  PaymentMethod,
  TaxInformationDocumentRecord,
  TaxInformationTransactionRecord,
} from '@core/models/transaction';
import type { TransactionKind } from '@core/models/transaction-values';
import type { PayoutFamily } from '@core/models/redemption-values';
import type { ItemsList } from '@core/models/common';
import { noticesOf } from '../documents/notices';
import { pdf } from '../documents/pdf';
import type { Api, Call } from '../http/api';
import { malformed, notFound } from '../http/failure';
import { pathOf, type Place } from '../http/route-table';
import { day, oneOf } from '../http/shape';
import { originOf } from '../identity/page';
import { addYears, yearOf } from '../world/day';
import { cents, euros, sumOf, type Cents } from '../world/savings/amounts';
import type { Ledger } from '../world/savings/ledger';
import { OperationReader } from '../world/savings/answers/operations';
import type { Operation } from '../world/savings/portfolio';
import { defineSwitch } from '../world/switches';
import { readAt } from './file';
import { closesBankDetails } from './rights';
import { CONSOLIDATION_CONTACTS } from '../world/samples/consolidations';

export const holderOf = ({ employee: { person } }: Call<unknown>): string =>
  `${person.firstName} ${person.lastName}`;

/** The absolute URL of a path below a route, for links that the app follows unchanged. */
export const addressOf = (call: Call<unknown>, place: Place, values: Record<string, string> = {}): string =>
  `${originOf(call.context)}${pathOf(place, { employeeId: call.employee.id, ...values })}`;

/**
 * A reader is made for each call, because it holds the employee's portfolio and the `say` function
 * that picks the caller's language.
 */
export const readerOf = ({ employee, say }: Call<unknown>): OperationReader =>
  new OperationReader(employee.portfolio, employee.id, employee.company.label, say);

/**
 * The search is confined to the caller's own portfolio, so the id of somebody else's operation
 * ends as not found. `name` is the path parameter that holds the id, for routes that call it
 * something else.
 */
export const operationOf = (call: Call<unknown>, name = 'operationId'): Operation => {
  const operation = call.employee.portfolio.operation(call.param(name));
  if (!operation) throw notFound(`there is no operation "${call.param(name)}"`);
  return operation;
};

/**
 * Each switch is a function of the world, so the payout rules are looked up at the time of the
 * call and not fixed when the module loads.
 */
const imposesTransfer = defineSwitch('imposesTransfer', 'Payouts: a transfer is imposed');
const imposesCheck = defineSwitch('imposesCheck', 'Payouts: a check is imposed');

/** How savings leave. */
export const payoutFamilyOf = ({ employee, world }: Call<unknown>): PayoutFamily =>
  imposesTransfer(world) || (employee.bankDetails && !imposesCheck(world)) ? 'TRANSFER' : 'CHECK';

/**
 * To the bank account when there is one. Without one, savings leave by a check that goes to the postal address, while
 * bonuses wait for an account. The company may pay bonuses itself, and somebody else may have a claim on everything.
 */
const paymentMethodsOf = (call: Call, isBonus: boolean): ItemsList<PaymentMethod> => {
  const { employee, world } = call;
  const { record, bankDetails, bankLocked, hasSeizure, isPaidByCompany } = employee;
  // Locked bank details send changes of both the account and the address to customer service.
  // `closesBankDetails` does so for the account alone, which is why the two channels are worked
  // out separately below.
  const channel = bankLocked ? 'CUSTOMER_SERVICE' : 'SELF_SERVICE';
  // Builds one entry of the list. The account is attached only to a transfer and the address only
  // to a check, and only where the employee has one: spreading false or undefined adds no field. A
  // bonus without bank details therefore still gets an enabled transfer, but with no `bankAccount`
  // in it.
  const method = (family: PayoutFamily, isEnabled: boolean, fee: number): PaymentMethod => ({
    isEnabled,
    method: family,
    methodFamily: family,
    sender: isBonus && isPaidByCompany ? 'COMPANY' : 'VELMORA_QUILLANE',
    recipient: hasSeizure
      ? { type: 'THIRD_PARTY_PAYMENT', firstName: 'Étude', lastName: 'Marceau' }
      : { type: 'EMPLOYEE' },
    isImposed: hasSeizure || imposesTransfer(world) || imposesCheck(world),
    administrativeFees: { employeeSupported: { includingTaxAmount: euros(fee) } },
    bankAccountModificationChannel: closesBankDetails(world) ? 'CUSTOMER_SERVICE' : channel,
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
      record.address && {
        address: {
          ...record.address,
          // A payout names a change of address only while one is pending.
          changeRequest:
            record.address.changeRequest?.status === 'NO_REQUEST' ? undefined : record.address.changeRequest,
          modificationChannel: channel,
        },
      }),
  });
  // Bonuses go by transfer whatever the switches say. For savings, an imposed transfer wins over
  // everything, even over an imposed check or missing bank details. After that, an account leads
  // to a transfer unless a check is imposed.
  const byTransfer = isBonus || payoutFamilyOf(call) === 'TRANSFER';
  // Both methods are listed and exactly one is enabled. The fee is in cents, so 1_200 makes a
  // check cost 12 euros, while a transfer is free.
  return { items: [method('TRANSFER', byTransfer, 0), method('CHECK', !byTransfer, 1_200)] };
};

/**
 * Counts the gain and not the whole proceeds, in the year of the sale. Exits of another nature are
 * left out, even if they made a gain.
 */
const gainsTakenOut = (ledger: Ledger, year: number): Cents =>
  sumOf(
    ledger.exits.filter(({ nature, day: sold }) => nature === 'RGT' && yearOf(sold) === year),
    (exit) => ledger.gainOf(exit),
  );

/** What was paid out; reinvested earnings are not taxed. */
const earnedBy = (call: Call, kind: TransactionKind, year: number): Cents =>
  sumOf(readerOf(call).list(`${year}-01-01`, `${year}-12-31`, ['PAID']), ({ type, amounts }) =>
    type === kind ? cents(amounts?.net ?? 0) : 0,
  );

/**
 * A fixed sample that does not look at the ledger: 860 euros, whatever the year, and no file to
 * open. Its id has the same form as that of the attestation for deductible payments, but the two
 * cannot meet, because `taxDocuments` returns this one on its own.
 */
const timeSavingsAttestation = ({ say }: Call, year: number): TaxInformationDocumentRecord => ({
  id: `${year}2`,
  type: 'PERCO_ATTESTATION',
  year,
  transactions: [
    {
      type: 'GATEWAY_TIME_INVESTMENT',
      label: say('Jours de repos versés', 'Leave days paid in'),
      frenchAdministrationCorrespondenceCodes: ['6QS', '6QT'],
      amount: euros(86_000),
    },
  ],
});

/**
 * Builds the tax documents of one year, at most three of them: one for invested bonuses, one for
 * deductible payments and one for income. A group without content is left out, so a quiet year
 * gives an empty list.
 */
const taxDocuments = (call: Call, year: number): TaxInformationDocumentRecord[] => {
  // `taxYears` is indexed by distance from the current year. With a world in 2026, the entry at 1
  // is for 2025 and the entry at 5 for 2021. A year without an entry is worked out from the
  // ledger.
  const sample = call.employee.taxYears?.[yearOf(call.world.today) - year];
  if (sample === 'empty') return [];
  if (sample === 'timeSavingsOnly') return [timeSavingsAttestation(call, year)];

  const { ledger } = call.employee.portfolio;
  // The two groups below come from independent filters, one on the origin of a lot and one on its
  // sub-compartment, so a lot that meets both is counted in each.
  const invested = ledger.lots.filter((lot) => lot.nature === 'VER' && yearOf(lot.day) === year);
  const bonuses = invested.filter(({ origin }) => origin === 'INT' || origin === 'RSB');
  const deductible = invested.filter(({ subCompartment }) => subCompartment === 'ALLOWABLE_PAYMENTS');
  // The type and the year form the file id, such as "IFU-2025", and the route for tax files reads
  // its title back out of that id. The inner id can stay "1" because a document carries a single
  // file.
  const file = (type: 'IFU' | 'ATTFIS' | 'C_PERC') => [
    {
      id: '1',
      type,
      url: addressOf(call, 'transaction.taxInformationDocuments/:fileId', { fileId: `${type}-${year}` }),
    },
  ];
  const { say } = call;
  // Each row holds a type, its label, the code that goes with it and an amount in cents. Rows that
  // are not above 0 disappear, so a year whose sales ended in a loss shows no line for gains.
  const income: TaxInformationTransactionRecord[] = (
    [
      ['BENEFITS_REDEMPTION', say('Gains retirés', 'Gains taken out'), '3VG', gainsTakenOut(ledger, year)],
      ['DISTRIBUTED_DIVIDENDS', say('Dividendes', 'Dividends'), '2DC', earnedBy(call, 'DIVIDENDS', year)],
      ['CCB_INTERESTS', say('Intérêts du compte bloqué', 'Interest'), '2TR', earnedBy(call, 'INCOMES', year)],
    ] as const
  ).flatMap(([type, label, box, amount]) =>
    amount > 0
      ? [{ type, label, frenchAdministrationCorrespondenceCodes: [box], amount: euros(amount) }]
      : [],
  );
  // This line has no amount on purpose, so that the app meets one. Adding it also makes `income`
  // non-empty, which brings out the IFU document even in a year without other income.
  if (sample === 'withoutAmount') {
    income.push({
      type: 'SAVINGS_PLAN_EXCLUDED_ASSETS',
      label: say('Titres détenus hors plan', 'Shares held outside a plan'),
      frenchAdministrationCorrespondenceCodes: ['3VG', '3VH'],
    });
  }
  // The last digit of an id belongs to the kind of document and not to its position. For 2025 the
  // income document is "20253", even when the other two are missing.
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
                label: say(
                  'Intéressement et participation investis',
                  'Mandatory and complementary profit-sharing invested',
                ),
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
    ...(income.length
      ? [{ id: `${year}3`, type: 'IFU' as const, year, transactions: income, files: file('IFU') }]
      : []),
  ];
};

/** The history of operations, payout methods and documents. */
export const addTransactionRoutes = (api: Api): void => {
  // Without dates, the history covers the five years up to today in the world. Dates from the
  // query and defaults go through the same `day` check.
  api.get('transaction.transactions', (call) => ({
    items: readerOf(call).list(
      day(call.query('fromDate') ?? addYears(call.world.today, -5), 'fromDate'),
      day(call.query('toDate') ?? call.world.today, 'toDate'),
      call.listed('status'),
    ),
  }));
  // The five detail routes share `operationOf`, so an unknown id is reported as not found before a
  // method of the reader runs. They differ only in the kind of record that they return.
  api.get('transaction.investmentDemands/:operationId', (call) =>
    readerOf(call).investment(operationOf(call)),
  );
  api.get('transaction.paymentDemands/:operationId', (call) => readerOf(call).payment(operationOf(call)));
  api.get('transaction.fundDividends/:operationId', (call) => readerOf(call).dividend(operationOf(call)));
  api.get('transaction.bcaIncomes/:operationId', (call) => readerOf(call).income(operationOf(call)));
  api.get('transaction.unitsAdjustments/:operationId', (call) =>
    readerOf(call).adjustment(operationOf(call)),
  );

  api.get('transaction.paymentMethods', (call) => {
    const nature = oneOf(
      'MANDATORY',
      'COMPLEMENTARY',
      'REDEMPTION_REQUEST',
      'AVAILABILITY',
    )(call.required('nature'), 'nature');
    // Only the two kinds of profit-sharing count as bonuses. The other two natures follow the
    // rules for savings, where a check is possible.
    return paymentMethodsOf(call, nature === 'MANDATORY' || nature === 'COMPLEMENTARY');
  });

  api.get('transaction.documents', (call) => {
    const pageSize = call.whole('pageSize');
    const pageNumber = call.whole('pageNumber');
    if (pageSize !== 5 && pageSize !== 20) throw malformed('a page holds 5 or 20 documents');
    if (pageNumber < 1) throw malformed('pages count from 1');
    // The list goes back one year unless the query asks for an earlier start.
    const since = day(call.query('startDate') ?? addYears(call.world.today, -1), 'startDate');
    const all = noticesOf(call.employee.portfolio, holderOf(call), since);
    // Totals are taken from the whole list and not from the page. With 12 notices and pages of 5,
    // page 3 holds the last 2 and `totalPages` is 3. A page beyond the end is empty but is no
    // error.
    return {
      items: all.slice((pageNumber - 1) * pageSize, pageNumber * pageSize).map((notice) => {
        const { id: documentId, date, type, contract, formerCompany } = notice;
        const memo = addressOf(call, 'transaction.documents/:documentId/memo', { documentId });
        // A notice of the type named in `paperOnly` stays in the list without any link, so the app
        // can show it but not open it. Only an annual statement also gets the address of the memo.
        return {
          date,
          type,
          accountManagerCompany: { label: contract ? 'Brevalt' : 'Velmora Quillane' },
          partnerContractId: contract,
          ...(formerCompany && { transferredAccountFrom: { company: { label: formerCompany } } }),
          _links:
            type === call.employee.paperOnly
              ? undefined
              : [
                  {
                    href: addressOf(call, 'transaction.documents/:documentId', { documentId }),
                    ...(type === 'ANNUAL_STATEMENT' && { memoHref: memo }),
                  },
                ],
        };
      }),
      additionalInformation: { currentCompanyLabel: call.employee.company.label },
      page: { pageNumber, pageSize, totalElements: all.length, totalPages: Math.ceil(all.length / pageSize) },
    };
  });
  api.get('transaction.documents/:documentId', (call) => {
    // The search starts far earlier than the list does by default, so that a link from a list with
    // an old `startDate` still opens.
    const all = noticesOf(call.employee.portfolio, holderOf(call), '2014-01-01');
    // The notices are gathered again for this request, so their ids have to come out the same each
    // time or links handed out earlier would stop working.
    const notice = all.find(({ id }) => id === call.param('documentId'));
    if (!notice) throw notFound('there is no such document');
    return readAt(call, () => notice.open(call.say));
  });

  // The memo is one general text. The document id in the path is not looked up, so it makes no
  // difference to the answer.
  api.get('transaction.documents/:documentId/memo', (call) =>
    readAt(call, () =>
      pdf('Notice.pdf', call.say('Lire votre relevé', 'How to read your statement'), [
        call.say('Les montants sont ceux du 31 décembre.', 'The amounts are those of 31 December.'),
      ]),
    ),
  );

  api.get('transaction.taxInformationDocuments', (call) => {
    // The current year is not complete, so the list starts with the one before: in 2026 it runs
    // from 2025 back to 2021.
    const last = yearOf(call.world.today) - 1;
    const years = Array.from({ length: 5 }, (_, index) => last - index);
    // `limitYear` is normally the oldest year in the list, 2021 for a world in 2026. For an
    // employee with no tax year it becomes 2026, which is later than all the years listed.
    return {
      items: years.flatMap((year) => taxDocuments(call, year)),
      additionalInformation: { limitYear: call.employee.hasNoTaxYear ? last + 1 : last - 4 },
    };
  });
  api.get('transaction.taxInformationDocuments/:fileId', (call) => {
    const name = call.param('fileId');
    // The title comes from the id alone: "IFU-2025" is printed as "IFU 2025". The year's figures
    // are not read again.
    return readAt(call, () =>
      pdf(`${name}.pdf`, call.say('Document fiscal', 'Tax document'), [
        holderOf(call),
        name.replace('-', ' '),
      ]),
    );
  });

  api.get('transaction.transactionTypeContacts', (call) => {
    // This type is answered from its own sample and ignores the company code. The other types
    // share the list below.
    if (call.required('transactionType') === 'ACCOUNT_CONSOLIDATION')
      return { items: [CONSOLIDATION_CONTACTS] };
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
      {
        code: 'BRQ',
        label: 'Brenvick Assurances',
        emails: ['documents@brenvick.example'],
        addresses: [{ lines: ['5 RUE DE LA GARE'], zipCode: '67000', city: 'STRASBOURG', country: 'FRANCE' }],
      },
    ];
    // Without a code all the companies are returned. An unknown code gives one item with an empty
    // list, not a failure.
    return { items: [{ accountManagerCompanies: companies.filter((one) => !code || one.code === code) }] };
  });

  // Only operations that paid in days off are listed, each reduced to three fields, with the day
  // of the request as its date.
  api.get('transaction.gatewayTime', ({ employee }) => ({
    items: employee.portfolio.operations
      .filter(({ kind }) => kind === 'GATEWAYTIME')
      .map(({ id, askedOn, status }) => ({ id, date: askedOn, status })),
  }));
};
