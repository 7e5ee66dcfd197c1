/*
 * Decides the wording for the part of an allocation that is not derogatory. A known processing
 * settles it alone; the type is consulted only without one.
 */
import { ProfitSharingOptionKind, ProfitSharingType } from '@core/models/profit-sharing-values';

/**
 * A processing missing from this list counts as legal: the mandatory balance does, the mandatory
 * advance does not.
 */
const NOT_LEGAL_PROCESSING: readonly ProfitSharingType[] = [
  ProfitSharingType.MANDATORY_PROFIT_SHARING_ADVANCE,
  ProfitSharingType.COMPLEMENTARY_PROFIT_SHARING_COMPLEMENT,
  ProfitSharingType.COMPLEMENTARY_PROFIT_SHARING_SUPPLEMENT,
  ProfitSharingType.COMPLEMENTARY_PROFIT_SHARING_PRIMEEXCEP,
  ProfitSharingType.COMPLEMENTARY_PROFIT_SHARING_ADVANCE,
  ProfitSharingType.COMPLEMENTARY_PROFIT_SHARING_BALANCE,
];

/** Whether texts call the part that is not derogatory the "legal part". */
export const hasLegalLabel = (processing?: ProfitSharingType, type?: ProfitSharingOptionKind): boolean =>
  processing
    ? !NOT_LEGAL_PROCESSING.includes(processing)
    : type !== ProfitSharingOptionKind.COMPLEMENTARY_PROFIT_SHARING;
