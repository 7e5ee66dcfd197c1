import type { ProfitSharingOption } from '@core/models/profit-sharing';
import type { ProfitSharingReplyType } from '@core/models/profit-sharing-values';
import type { PaymentSender } from '@core/models/redemption-values';
import type { PaymentMethod } from '@core/models/transaction';
import type { BoComputedContribution, BoGlobalContribution } from './bo-contribution';
import type { BoModel } from './bo-model';
import type { BoPlace, BoPlaceEdit, BoPlaceProduct } from './bo-place';
import type { BoAmount, BoPlaceReply, BoUnit } from './bo-reply';
import type { NoResponseData } from './no-response-data';

/** The reply in progress. All of it but `tmi` belongs to one allocation. */
export interface BoPathState {
  bo?: BoModel;
  replyType?: ProfitSharingReplyType;
  /** As the API returns it; `boPlaceAll` is built from it. */
  option: ProfitSharingOption | null;
  hasShareholding: boolean;
  hasAdvisableProduct: boolean;
  boPlaceAll?: BoPlace;
  boPlaceAllReply?: BoPlaceReply;
  boAmount?: BoAmount;
  selectedUnit?: BoUnit | null;
  selectedProduct?: BoPlaceProduct;
  /** The employee's marginal income-tax rate, in percent. */
  tmi: number;
  globalContribution?: BoGlobalContribution | null;
  computedContribution?: BoComputedContribution | null;
  paymentMethods: readonly PaymentMethod[] | null;
  paymentSender: PaymentSender | null;
  paymentMethodsLowerShare: readonly PaymentMethod[] | null;
  noResponseData?: NoResponseData | null;
  boPlaceEdit: BoPlaceEdit | null;
  /** The reply was entered from the page that shows the one in force. */
  fromEdit?: boolean;
}

export const INITIAL_BO_PATH_STATE: BoPathState = {
  option: null,
  hasShareholding: false,
  hasAdvisableProduct: false,
  tmi: 11,
  paymentMethods: null,
  paymentSender: null,
  paymentMethodsLowerShare: null,
  boPlaceEdit: null,
};
