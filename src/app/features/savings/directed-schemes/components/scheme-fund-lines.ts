import { computed, inject, Signal } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import type { FundByAssetsClass, FundByFcp } from '@features/funds/public';
import { DirectedSchemeHelper } from '@widgets/savings/directed-scheme-helper';
import type { FundAlertMap } from '../../investments/data/fund-alert-options';
import type { AdhesionFundVm } from '../../models/savings';

/** The funds of a scheme as fund lines, in their order, and as asset classes. */
export function injectSchemeFundLines(
  funds: () => readonly AdhesionFundVm[],
  alerts: () => FundAlertMap,
): Signal<{ byFcps: FundByFcp[]; byAssetClasses: FundByAssetsClass[] }> {
  const translate = inject(TranslateService);
  const contextUnit = inject(ContextUnitPipe);
  return computed(() =>
    DirectedSchemeHelper.byFcpAndByAssetClassesFromAdhesionFundList(
      funds(),
      alerts(),
      translate,
      contextUnit,
    ),
  );
}

/** The gain to show, `null` for none. Only an exact 0 is left out: a missing amount shows as 0. */
export const shownGainOf = ({ gainsOrLossesAmount: gain }: AdhesionFundVm): number | null =>
  gain?.value === 0 ? null : (gain?.value ?? 0);
