/*
 * Turns a redemption draft into the request bodies for simulating and for creating a demand, and
 * trims uploaded files for an update. Both builders share buildLockedPart for the early release
 * case and buildProducts for the asked savings; the callback given to buildProducts decides how
 * much of an option is described. The creation body carries amounts or units, the simulation body
 * option ids. Nothing is kept between calls, so the result depends on the draft passed in.
 */
import { isNotNil, uniqBy } from 'es-toolkit';
import { AmountHelper } from '@core/helpers/amount-helper';
import { DateHelper } from '@core/helpers/date-helper';
import type { Amount } from '@core/models/common';
import type { DemandAttachment, LockedPart } from '@core/models/demands';
import type {
  RedemptionDemandProduct,
  RedemptionDemandRequest,
  RedemptionSimulationRequest,
} from '@core/models/redemption';
import type { RedemptionInputMode } from '@core/models/redemption-values';
import type { RedeemableInvestmentOption, RedeemableSaving } from '../models/redeemable-savings';
import type { RedemptionState } from '../models/redemption-state';
import type { RedemptionType } from '../models/redemption-values';
import { getAllocationUnitType } from '../rules/placement-rules';

type OptionBody = RedemptionDemandProduct['compartments'][number]['investmentOptions'][number];

/** A demand that is ready to be sent. */
export interface DemandDraft extends Pick<
  RedemptionState,
  | 'enableFloorValue'
  | 'paymentMethod'
  | 'simplePlaceAmount'
  | 'selectedRedemptionEarlyRelease'
  | 'documents'
  | 'earlyReleaseDateOfEvent'
  | 'earlyReleasePersonalContribution'
  | 'otherName'
  | 'socialSecurityNumber'
  | 'taxExemptionDemand'
> {
  savings: readonly RedeemableSaving[];
  type: RedemptionType;
  inputMode: RedemptionInputMode;
}

export const RedemptionReplyFactory = {
  buildRedemptionDemandCreate(draft: DemandDraft): RedemptionDemandRequest {
    const { type, inputMode, paymentMethod, otherName } = draft;
    // A chosen case is sent whatever the type; the simulation differs here.
    const locked = buildLockedPart(draft);
    // The input mode decides which part is filled: PARTIAL sends one overall amount, QUALIFIED
    // sends products, and other modes send null for both. Without a payment method its key is
    // absent rather than null.
    return {
      amount: inputMode === 'PARTIAL' ? euros(draft.simplePlaceAmount) : null,
      type,
      inputMode,
      products: inputMode === 'QUALIFIED' ? buildProducts(draft, buildAllocation) : null,
      ...(paymentMethod && { paymentMethod }),
      locked: locked && { ...locked, ...(otherName && { newName: otherName }) },
      taxExemptionDemand: draft.taxExemptionDemand,
      socialSecurityNumber: draft.socialSecurityNumber ?? null,
    };
  },

  buildRedemptionDemandUpdate: mergeAttachments,
};

export const RedemptionSimulationDemandService = {
  buildSimulation(draft: DemandDraft): RedemptionSimulationRequest {
    const { type, inputMode } = draft;
    const locked = type === 'LOCKED' ? buildLockedPart(draft) : null;
    // Options are described by id alone, so asked amounts and units stay out, though buildProducts
    // can still add a floor value. Modes other than QUALIFIED give an empty list here, where the
    // creation body has null.
    return {
      type,
      inputMode,
      products: inputMode === 'QUALIFIED' ? buildProducts(draft, ({ id }) => ({ id })) : [],
      locked: locked && { ...locked, newName: null },
    };
  },
};

const euros = (value: number | null | undefined): Amount => AmountHelper.initAmount('EUR', value ?? 0);

/** Files that were uploaded together share one id, which is sent once. */
function mergeAttachments(attachments: readonly DemandAttachment[]): DemandAttachment[] {
  // uniqBy keeps the first entry for a fileId, so that entry's documentId is the one sent.
  return uniqBy(attachments, ({ fileId }) => fileId).map(({ documentId, fileId, supportingDocumentId }) => ({
    documentId,
    fileId,
    supportingDocumentId,
  }));
}

function buildLockedPart(draft: DemandDraft): LockedPart | null {
  const { selectedRedemptionEarlyRelease: item, earlyReleaseDateOfEvent: date } = draft;
  if (!item) return null;
  return {
    attachments: mergeAttachments([...draft.documents.values()].flat()),
    earlyReleaseId: item.id,
    eventDate: date ? DateHelper.formatYYYYMMDD(date) : null,
    personalContribution: draft.earlyReleasePersonalContribution ?? null,
  };
}

/**
 * The allocation type picks a single key, and a missing value becomes 0. With AMOUNT and
 * askedAmount 50 the body holds 50 euros and has no units key.
 */
function buildAllocation(option: RedeemableInvestmentOption): OptionBody {
  const allocationUnitType = getAllocationUnitType(option);
  return {
    id: option.id,
    allocationUnitType,
    ...(allocationUnitType === 'UNIT' && { units: option.askedUnits ?? 0 }),
    ...(allocationUnitType === 'AMOUNT' && { amount: euros(option.askedAmount) }),
  };
}

/** Every option with an entry, 0 included, and only the origins and plans that hold one. */
function buildProducts(
  { savings, type, enableFloorValue }: DemandDraft,
  describe: (option: RedeemableInvestmentOption) => OptionBody,
): RedemptionDemandProduct[] {
  // A floor value of 0 is still sent, because the check below excludes just null and undefined.
  const sendsFloorValues = enableFloorValue && type === 'AVAILABLE';
  const buildOption = (option: RedeemableInvestmentOption): OptionBody => ({
    ...describe(option),
    ...(sendsFloorValues && isNotNil(option.askedFloorValue) && { floorValue: option.askedFloorValue }),
  });
  // Filtering runs from the inside out: a compartment is known to be empty once its options are
  // filtered, and a saving once its compartments are. With askedAmount 0 in one compartment and
  // nothing entered in another, the saving keeps just the first.
  return savings
    .map((saving) => ({
      id: saving.id,
      compartments: saving.compartments
        .map((compartment) => ({
          type: compartment.type,
          investmentOptions: compartment.investmentOptions
            .filter(({ askedAmount, askedUnits }) => isNotNil(askedAmount ?? askedUnits))
            .map(buildOption),
        }))
        .filter(({ investmentOptions }) => investmentOptions.length > 0),
    }))
    .filter(({ compartments }) => compartments.length > 0);
}
