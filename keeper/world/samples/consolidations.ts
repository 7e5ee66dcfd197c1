/*
 * Builds the offers to move savings from other account managers into an employee's plans, and
 * lists whom to contact about such moves. consolidationsOf picks the receiving plans, a fixed list
 * for georges and the ledger's plans for everyone else, and both paths go through offer, which
 * turns a family and a receiver into one entry. The entries have no formUrl, so a caller that
 * needs a full Consolidation must add it.
 */
import type { AccountManagerCompanyCode } from '@core/models/profile-values';
import type { TransactionTypeContact } from '@core/models/transaction';
import type { Consolidation } from '@core/models/transfer';
import type {
  ConsolidationDocumentContext,
  ConsolidationDocumentType,
  ConsolidationProductFamily,
} from '@core/models/transfer-values';
import type { Account } from '../account';

/**
 * The const assertion keeps the literal types; as plain strings these would not fit
 * ConsolidationDocumentType in the lists below.
 */
const PAPERS = [
  'RECEIVER_ACCOUNT_MANAGER_CONSOLIDATION_FORM',
  'ISSUING_ACCOUNT_MANAGER_LAST_STATEMENT',
] as const;
const IDENTITY = 'PROOF_OF_IDENTITY_DOCUMENT';

type Documents = Partial<Record<ConsolidationDocumentContext, readonly ConsolidationDocumentType[]>>;

/**
 * Two contexts give an ART83 offer two entries in requiredDocuments, the first with two papers and
 * the second with four.
 */
const ARTICLE_83: Documents = {
  ART83_TERMINATION_OF_COMPANY_CONTRACT: PAPERS,
  ART83_TERMINATION_OF_EMPLOYMENT_CONTRACT: [...PAPERS, IDENTITY, 'TERMINATION_OF_EMPLOYMENT_CONTRACT'],
};

/**
 * Ledger plans are passed to offer whole, so they must keep fitting this shape.
 */
interface Receiver {
  id: string;
  shownCode: string;
  manager: AccountManagerCompanyCode;
  contract?: string;
}

/**
 * The id joins receiver and family, as in "perco-ART83", so it stays unique only while a receiver
 * gets each family once. A documents argument replaces the default set instead of adding to it.
 * The cast is needed because Object.entries widens the keys to string.
 */
const offer = (
  code: ConsolidationProductFamily,
  { id, shownCode, manager, contract }: Receiver,
  documents: Documents = code === 'ART83' ? ARTICLE_83 : { DEFAULT: PAPERS },
): Omit<Consolidation, 'formUrl'> => ({
  id: `${id}-${code}`,
  issuingProduct: { family: { code } },
  receiverProduct: { displayableCode: shownCode },
  receiverProductAccountManagerCompany: { code: manager },
  receiverProductPartnerContractIds: contract ? [contract] : [],
  demandChannels: [{ channel: manager === 'KVO' ? 'SELF_SERVICE' : 'CUSTOMER_SERVICE' }],
  requiredDocuments: Object.entries(documents).map(([context, types]) => ({
    documentContext: context as ConsolidationDocumentContext,
    documents: types.map((type) => ({ type })),
  })),
});

/** Every family and every way to ask, also towards plans of his company that he has not joined yet. */
const EVERY_KIND = [
  offer('PEE', { id: 'pee', shownCode: 'PEE', manager: 'KVO' }, { DEFAULT: [...PAPERS, IDENTITY] }),
  offer('PERCO', { id: 'perco', shownCode: 'PERCO', manager: 'KVO' }),
  offer('PER', { id: 'per-brv', shownCode: 'PER', manager: 'BRV', contract: 'BRV-730418' }),
  offer('ART83', { id: 'perco', shownCode: 'PERCO', manager: 'KVO' }),
  offer('ART83', { id: 'per-brq', shownCode: 'PERO', manager: 'BRQ', contract: 'BRQ-20577' }),
  offer('OTHER', { id: 'perco', shownCode: 'PERCO', manager: 'KVO' }, { DEFAULT: [IDENTITY] }),
];

/** What other account managers may hand over: one offer for each kind of plan there and each plan here. */
export function consolidationsOf({ name, portfolio }: Account): Omit<Consolidation, 'formUrl'>[] {
  // This hands out the shared array itself, so a change made to one of its offers shows up in
  // later calls too.
  if (name === 'georges') return EVERY_KIND;
  // RSP plans receive nothing. A PER plan yields three offers and any other plan one, so a ledger
  // with one PEE, one PER and one RSP plan gives 1 + 3 = 4, in ledger order.
  return portfolio.ledger.plans
    .filter(({ code }) => code !== 'RSP')
    .flatMap((plan) =>
      (plan.family === 'PER' ? (['PERCO', 'ART83', 'OTHER'] as const) : (['PEE'] as const)).map((family) =>
        offer(family, plan),
      ),
    );
}

/** One insurer takes forms by e-mail only, the other by post only. */
export const CONSOLIDATION_CONTACTS: TransactionTypeContact = {
  accountManagerCompanies: [
    {
      code: 'KVO',
      label: 'Velmora Quillane',
      emails: ['transferts@velmora.example'],
      addresses: [
        {
          lines: ['Velmora Quillane', '8 quai des Tanneurs'],
          zipCode: '69002',
          city: 'Lyon',
          country: 'France',
        },
      ],
    },
    { code: 'BRV', label: 'Brevalt', emails: ['transferts@brevalt.example'] },
    {
      code: 'BRQ',
      label: 'Brenvick Assurances',
      addresses: [
        {
          lines: ['Brenvick Assurances', '12 rue des Ormes'],
          zipCode: '44000',
          city: 'Nantes',
          country: 'France',
        },
      ],
    },
  ],
};
