import { ContextUnit } from '@core/models/context-unit';
import type { EmployerContributionCeilingType } from '@core/models/payment-values';
import { CetHelper } from '../builders/cet-helper';
import type {
  CetInterrogation,
  CetInterrogationOptions,
  CetInterrogationProduct,
  CetInterrogationReplies,
  CetTransferableAmount,
} from '../models/cet';

export interface CetState {
  initInterrogationDone: boolean;
  initInterrogationFailed: boolean;
  cetInterrogation?: CetInterrogation;
  /** By which the held interrogation was asked for; without one it is the open one. */
  askedId?: number;
  /** A reply or its deletion failed, or the recorded reply could not be read: the status may be wrong. */
  isStatusUnsure: boolean;
  initInterrogationOptionsDone: boolean;
  cetInterrogationOptions?: CetInterrogationOptions;
  initInterrogationRepliesDone: boolean;
  cetInterrogationReplies?: CetInterrogationReplies;
  /** Set once the held options have their global estimates. */
  globalEmployerContributionSimulationType?: EmployerContributionCeilingType;
  /** The total that the shares and the estimates were made for. */
  splitTotal?: CetTransferableAmount;
  placeContextUnit: ContextUnit;
  /** The product whose options are being entered. */
  placeProduct?: CetInterrogationProduct;
  /** The employee looks at the recorded reply, to change or delete it. */
  modifyMode: boolean;
  /** Display text. */
  deletionDate?: string;
}

/** Goes with every change that drops or replaces the options. */
export const NO_OPTIONS = {
  initInterrogationOptionsDone: false,
  cetInterrogationOptions: undefined,
  globalEmployerContributionSimulationType: undefined,
  splitTotal: undefined,
  placeProduct: undefined,
  placeContextUnit: ContextUnit.PERCENT,
} satisfies Partial<CetState>;

/** Neither a recorded reply nor one in the making. */
export const NO_REPLY = {
  ...NO_OPTIONS,
  initInterrogationRepliesDone: false,
  cetInterrogationReplies: undefined,
  modifyMode: false,
} satisfies Partial<CetState>;

export const totalOf = ({
  cetInterrogation,
  cetInterrogationOptions,
}: Pick<CetState, 'cetInterrogation' | 'cetInterrogationOptions'>): CetTransferableAmount =>
  CetHelper.getTransferableAmount(
    cetInterrogation?.isGatewayTwoOrFour,
    cetInterrogationOptions?.investableDaysTypes,
    cetInterrogation?.isGatewayOneOrSix,
  );
