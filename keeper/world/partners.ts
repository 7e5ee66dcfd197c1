/*
 * Derives an employee's insurance contracts, and the documents that belong to them, from the plans
 * in the savings ledger. A plan counts as insured when it has a contract id, and both functions
 * skip the others. Nothing is stored, so each call reflects the ledger as it then stands.
 */
import type { PartnerContract, PartnerContractDocument } from '@core/models/employee-details';
import { addDays, addMonths, at } from './day';
import type { Employee } from './employee';
import { managerOf } from './savings/answers/savings';

/** The plans that partner insurers keep, and those to which one of them invites the employee. */
export const contractsOf = ({ portfolio, isInvitedByInsurer }: Employee): PartnerContract[] => {
  const { ledger, today } = portfolio;
  // Returning an empty array from `flatMap` drops a plan without a contract. Contributions count
  // as compulsory as soon as one lot of origin VOB points to this very plan object, so a copy of
  // the plan in a lot would not match.
  const held = ledger.plans.flatMap((plan): PartnerContract[] =>
    plan.contract
      ? [
          {
            id: plan.contract,
            accountManagerCompany: { code: plan.manager, label: managerOf(plan).label },
            displayableProductCode: plan.shownCode,
            displayableProductLabel: plan.label,
            compulsoryContributions: ledger.lots.some((lot) => lot.plan === plan && lot.origin === 'VOB'),
            affiliationForm: { status: { code: 'COMPLETED', lastUpdate: at(addMonths(today, -20)) } },
          },
        ]
      : [],
  );
  // Without `as const` the code would widen to a plain string and no longer fit a narrower type.
  const accountManagerCompany = { code: 'BRQ' as const, label: 'Brenvick Assurances' };
  // The dates follow the status: the form still to be filled in was last updated ten days ago,
  // while the pending one becomes available a month from today.
  const invitations: PartnerContract[] = [
    {
      id: 'BRQ-40017',
      accountManagerCompany,
      displayableProductCode: 'ART83',
      displayableProductLabel: 'Retraite supplémentaire',
      compulsoryContributions: true,
      affiliationForm: { status: { code: 'NOT_COMPLETED', lastUpdate: at(addDays(today, -10)) } },
    },
    {
      id: 'BRQ-40018',
      accountManagerCompany,
      displayableProductCode: 'PERO',
      displayableProductLabel: 'Plan d’épargne retraite obligatoire',
      compulsoryContributions: true,
      affiliationForm: {
        status: { code: 'PENDING_AFFILIATION', availabilityDate: at(addMonths(today, 1)) },
      },
    },
  ];
  return isInvitedByInsurer ? [...held, ...invitations] : held;
};

const DOCUMENTS = [
  ['AVAR', 'CERTIFICATE'],
  ['AVBD', 'CERTIFICATE'],
  ['NI', 'NOTICE'],
  ['FISC', 'NOTICE'],
  ['CADH', 'NOTICE'],
] as const;

/**
 * Gives five documents for each contract in the ledger. Invitations have none, since they are not
 * plans of the ledger.
 */
export const contractDocumentsOf = (
  employee: Employee,
  addressOf: (documentId: string) => string,
): PartnerContractDocument[] =>
  employee.portfolio.ledger.plans.flatMap(({ contract, label }) =>
    contract
      ? DOCUMENTS.map(([code, type]) => {
          // The same id names the document and goes into its download address, so the two must
          // stay in step. A contract 'X1' gives 'X1-AVAR', 'X1-AVBD' and so on.
          const id = `${contract}-${code}`;
          return {
            id,
            type,
            code,
            date: employee.portfolio.valuationDay,
            partnerContractId: contract,
            partnerContractLabel: label,
            _links: [{ downloadLink: addressOf(id) }],
          };
        })
      : [],
  );
