/*
 * Lists what a sample account may do. The factory at the end walks through one fixed list of codes
 * and looks each up in the refusals of the account. A code found there is denied with its reason,
 * and the others are authorized.
 */
import type { Authorization, DenialReason } from '@core/models/employee';
import { FeatureCode, type AuthorizationCode } from '@core/models/feature-code';
import type { Account, ByAccount } from '../account';

export interface RightsData {
  readonly authorizations: Authorization[];
}

/**
 * A new value of FeatureCode joins this list by itself and is authorized until a row refuses it. A
 * refusal has an effect only if its code is listed here.
 */
const RIGHTS: readonly AuthorizationCode[] = [
  ...Object.values(FeatureCode),
  'EP_AV_ABD',
  'EMPLOYEE_CONTRIBUTION_BOARD',
];

/** Everything else is allowed. */
const REFUSED: ByAccount<Partial<Record<AuthorizationCode, DenialReason>>> = {
  camilleSecond: {
    AGGREGATED_SAVINGS: 'UNAVAILABLE_FEATURE',
    AGGREGATED_SAVINGS_BRQ: 'UNAVAILABLE_FEATURE',
    EP_CO_CO: 'UNAVAILABLE_FEATURE',
    EP_OP_OPT_NEW: 'UNAVAILABLE_FEATURE',
    EP_OP_VLIB_REGVVP: 'UNAVAILABLE_FEATURE',
    EP_OP_VLIB_VIN: 'UNAVAILABLE_FEATURE',
    SAVINGS_DETAIL_CARD: 'UNAVAILABLE_FEATURE',
    TAX_INFORMATION: 'UNAVAILABLE_FEATURE',
  },
  noe: {
    EP_AV_ABD: 'UNAVAILABLE_FEATURE',
    EMPLOYEE_CONTRIBUTION_CARD: 'UNAVAILABLE_FEATURE',
    EP_OP_ARB: 'UNAVAILABLE_FEATURE',
    EP_OP_DMDTRF: 'UNAVAILABLE_FEATURE',
    ARBITRATION_AND_TRANSFER: 'UNAVAILABLE_FEATURE',
    EP_OP_GDS: 'UNAVAILABLE_FEATURE',
    EP_RT_INFO: 'UNAVAILABLE_FEATURE',
    EP_RT_PENSEVIA: 'UNAVAILABLE_FEATURE',
    EP_RT_DECLA: 'UNAVAILABLE_FEATURE',
    EP_AV_SORVIK: 'UNAVAILABLE_FEATURE',
    EP_OP_POR: 'UNAVAILABLE_FEATURE',
  },
  georges: {
    EMPLOYEE_CONTRIBUTION_BOARD: 'UNAVAILABLE_FEATURE',
    EP_OP_VLIB_PONVCB: 'UNAVAILABLE_FEATURE',
    EP_OP_VLIB_VIN: 'UNAVAILABLE_FEATURE',
  },
  hugo: {
    EP_CO_CHATBOT: 'UNAVAILABLE_FEATURE',
    EP_CO_MAIL: 'UNAVAILABLE_FEATURE',
    EP_GP_DOC: 'UNAVAILABLE_FEATURE',
    EP_OP_VLIB_PONVCB: 'UNAVAILABLE_FEATURE',
    EP_OP_VLIB_REGVVP: 'UNAVAILABLE_FEATURE',
    EP_OP_DMD_RMB: 'OPPOSITION',
    EP_OP_RMB_DSP: 'OPPOSITION',
    EP_OP_RMB_DEBLO: 'OPPOSITION',
  },
  bruno: { EMPLOYEE_CONTRIBUTION_CARD: 'UNAVAILABLE_FEATURE', EP_OP_RIB: 'UNAVAILABLE_FEATURE' },
};

export const createRightsData = ({ name }: Account): RightsData => ({
  authorizations: RIGHTS.map((featureCode) => {
    // Either lookup may miss. An account without a row, such as ines, is refused nothing, and an
    // account with a row only what it names: EP_OP_DMD_RMB is denied to hugo with 'OPPOSITION' but
    // authorized for noe.
    const denialReason = REFUSED[name]?.[featureCode];
    // The reason is left out of an authorized entry altogether, not set to undefined.
    return denialReason
      ? { featureCode, authorized: false, denialReason }
      : { featureCode, authorized: true };
  }),
});
