import type { ReceivingOption } from '@core/models/transfer';
import { InvestmentOptionType } from '@core/models/transfer-values';
import { DirectedSchemeHelper } from '@widgets/savings/directed-scheme-helper';

const isScheme = ({ type }: ReceivingOption): boolean => type === InvestmentOptionType.DIRECTED_SCHEME;

/** A scheme that takes the whole plan is not offered until it is subscribed. */
export const isHiddenScheme = ({ subscribed, subtype, managementType }: ReceivingOption): boolean =>
  !subscribed &&
  ((subtype === 'GRID' && managementType === 'EXCLUSIVE') ||
    (subtype === 'THIRD_PARTY' && managementType === 'PROFILED'));

/** What a receiving plan takes from the first directed scheme among its options. */
export function buildDirectedSchemeInterrogationProduct(options: readonly ReceivingOption[]) {
  const scheme = options.find(isScheme);
  if (!scheme) return undefined;
  const directedSchemeOnly = isDirectedSchemeInterrogationProductOnly(options, scheme);
  return {
    isInsurance: false,
    insuranceDisplay: false,
    directedSchemeId: scheme.directedSchemeId,
    directedSchemeOnly,
    retirementDate: scheme.subscribed ? scheme.retirementDate : undefined,
    retirementDateLabel: DirectedSchemeHelper.getRetirementDateLabelKey(scheme.horizonType),
    disabled:
      directedSchemeOnly || (options.every(isScheme) && options.some(({ subscribed }) => !subscribed)),
  };
}

function isDirectedSchemeInterrogationProductOnly(
  options: readonly ReceivingOption[],
  { subscribed, subtype, managementType }: ReceivingOption,
): boolean {
  if (subscribed) return false;
  if (subtype === 'GRID') return managementType !== 'EXCLUSIVE';
  return subtype === 'GENERATIONAL_FUND' && options.every(isScheme);
}
