import type { RedemptionAllocationCode } from '@core/models/redemption-values';

export { REDEMPTION_AUTHORISATIONS } from '@core/models/redemption-authorisations';

declare module '@core/events/app-events' {
  interface AppEvents {
    REDEMPTION_CANCEL_DEMAND: undefined;
  }
}

/** Published by the header's close button, for the page to ask before it gives up the demand. */
export const REDEMPTION_CANCEL_DEMAND = 'REDEMPTION_CANCEL_DEMAND';

/** A detailed placement must stay below this many filled options. */
export const INVESTMENT_OPTION_LIMIT = 40;
export const OTHER_DOCUMENT_GROUP = 'OTHER';
export const LEGAL_AGE_OF_RETIREMENT_RELEASE_CODE = 107;

export const RETRACTION_CODE = 'RETRACTION';
export const UNAUTHORIZED_EARLY_RELEASE_CODE = 'UNAUTHORIZED_EARLY_RELEASE';
export const REDEMPTION_CURRENT_DEMAND_BLOCKING_CODES: readonly string[] = [
  'INVISIBLE_ASSETS',
  'NO_ASSETS',
  'NO_TRANSFERABLE_ASSETS',
  RETRACTION_CODE,
];

export const UNDERLYING_SHARE_LABELS: Readonly<Partial<Record<RedemptionAllocationCode, string>>> = {
  OPENING_PRICE: 'component.redemption.fund-place.option.underlying-share-type.opening-price',
  CLOSING_PRICE: 'component.redemption.fund-place.option.underlying-share-type.closing-price',
  AVERAGE_PRICE: 'component.redemption.fund-place.option.underlying-share-type.average-price',
};
