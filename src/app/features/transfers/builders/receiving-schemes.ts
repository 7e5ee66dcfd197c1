/*
 * Describes a plan's directed scheme for display, or gives undefined if none of its options is a
 * scheme.
 */
import type { ReceivingOption } from '@core/models/transfer';
import { InvestmentOptionType } from '@core/models/transfer-values';
import { DirectedSchemeHelper } from '@widgets/savings/directed-scheme-helper';
import { isClosedByScheme } from '@widgets/savings/receiving-plan';

const isScheme = ({ type }: ReceivingOption): boolean => type === InvestmentOptionType.DIRECTED_SCHEME;

/** What a receiving plan takes from the first directed scheme among its options. */
export function buildDirectedSchemeInterrogationProduct(options: readonly ReceivingOption[]) {
  const scheme = options.find(isScheme);
  if (!scheme) return undefined;
  // Also enough to disable the scheme. Otherwise it is disabled only if the plan holds nothing but
  // schemes and at least one is not subscribed; a single fund among the options rules that second
  // case out.
  const directedSchemeOnly = isClosedByScheme(scheme, options);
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
