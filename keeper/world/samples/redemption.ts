/*
 * Prepares the redemptions of one sample account by replaying demands on a real Redemptions
 * object. The factory at the end fixes the terms first, then runs the scenario listed for the
 * account, if there is one, and returns the same object. A scenario asks for a redemption and then
 * has it declined, held up for a document or stripped of a floor value. Dates are counted back
 * from the portfolio's today, so the samples do not age.
 */
import type { RedemptionDemandProduct } from '@core/models/redemption';
import type { Account, ByAccount } from '../account';
import { addDays, addMonths, yearOf, type Day } from '../day';
import { euros } from '../savings/amounts';
import type { Terms } from '../savings/redemptions/redeemable';
import { Redemptions } from '../savings/redemptions/redemptions';

export interface RedemptionData {
  readonly redemptions: Redemptions;
}

/**
 * Turns document numbers into attachments: sent(10200, 10210) gives two entries, both with the
 * file id 'sent'.
 */
const sent = (...documentIds: number[]) => documentIds.map((documentId) => ({ documentId, fileId: 'sent' }));

/** A withdrawal and an early release for a home, which the keeper could not accept. */
const declinedDemands = (redemptions: Redemptions, today: Day): void => {
  // Common to both demands. The const assertion keeps 'PARTIAL' a literal type where a plain
  // object would widen it to string.
  const demand = { inputMode: 'PARTIAL', taxExemptionDemand: false } as const;
  redemptions.ask({ ...demand, type: 'AVAILABLE', amount: euros(120_000) }, addMonths(today, -9));
  // No demand id is passed, so the order of the calls is what ties a refusal to its demand. Keep
  // each decline right after its ask.
  redemptions.decline();
  // The event lies 13 months back and the demand 5, so 8 months passed between them, which agrees
  // with the refusal below about a limit of six months.
  const locked = {
    earlyReleaseId: 201,
    eventDate: addMonths(today, -13),
    personalContribution: 12_000,
    attachments: sent(20100),
  };
  redemptions.ask(
    { ...demand, type: 'LOCKED', amount: euros(800_000), locked, socialSecurityNumber: '2790475111042' },
    addMonths(today, -5),
  );
  redemptions.decline('La vente a été signée il y a plus de six mois.');
};

/** Savings asked for at retirement: a document is still missing. */
const incompleteRelease = (redemptions: Redemptions, today: Day): void => {
  const locked = { earlyReleaseId: 102, eventDate: addMonths(today, -1), attachments: sent(10200, 10210) };
  redemptions.ask(
    { type: 'LOCKED', inputMode: 'TOTAL', locked, taxExemptionDemand: false },
    addMonths(today, -1),
  );
  // Takes no demand id either, so it has to come after the ask above.
  redemptions.wantPaper('La date de fin de votre contrat est illisible.', [4, 7]);
};

/** Three funds wait for their prices to rise; for the last one she has stopped waiting. */
const awaitedPrices = (redemptions: Redemptions, today: Day): void => {
  // Options without available units are dropped before numbering, and the index starts again in
  // each compartment. The first option kept there asks for 250 euros, the later ones for 2.5
  // units. A floor is the last value plus 3 percent, rounded up: 20 gives 20.6 and so 21. A
  // missing value counts as 0.
  const products = redemptions
    .redeemable({ manager: 'KVO' })
    .items.map(({ id, compartments }): RedemptionDemandProduct => ({
      id,
      compartments: (compartments ?? []).map(({ type, investmentOptions = [] }) => ({
        type,
        investmentOptions: investmentOptions
          .filter(({ availableUnits }) => availableUnits)
          .map(({ id: optionId, lastValue }, index) => ({
            id: optionId,
            floorValue: Math.ceil((lastValue?.amount?.value ?? 0) * 1.03),
            ...(index
              ? { allocationUnitType: 'UNIT', units: 2.5 }
              : { allocationUnitType: 'AMOUNT', amount: euros(25_000) }),
          })),
      })),
    }));
  const request = { type: 'AVAILABLE', inputMode: 'QUALIFIED', products, taxExemptionDemand: false } as const;
  const demand = redemptions.ask(request, addDays(today, -12));
  // Takes the last option of the last compartment of the last product. If any step is empty the
  // result is undefined and no floor value is dropped.
  const last = demand.products?.at(-1)?.compartments?.at(-1)?.investmentOptions?.at(-1);
  if (last) redemptions.dropFloorValues([last.id]);
};

const DEMANDS: ByAccount<typeof declinedDemands> = {
  camille: declinedDemands,
  ines: awaitedPrices,
  georges: incompleteRelease,
};

const TERMS: ByAccount<Partial<Terms>> = { camille: { ceilingPercent: 90, emptyOriginIn: '1204-12' } };

export const createRedemptionData = ({ name, person, portfolio }: Account): RedemptionData => {
  // A birth year of 1963 gives 62, and 1964 gives 64. The account's row in TERMS is spread after
  // this value, so a legalAge written there would win.
  const legalAge = yearOf(person.born) < 1964 ? 62 : 64;
  const redemptions = new Redemptions(portfolio, { legalAge, ...TERMS[name] });
  DEMANDS[name]?.(redemptions, portfolio.today);
  return { redemptions };
};
