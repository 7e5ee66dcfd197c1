import {
  SavingTraceBuilder,
  SavingTraceCode,
  SavingTraceOrigin,
} from '@core/analytics/catalogue/saving-traces';
import type { Trace } from '@core/analytics/trace';
import type { SavingCompositionVm } from '../../composition/models/saving-composition';

/** An action on a plan's page. Whatever is no company plan counts as a retirement plan. */
export function investmentTrace(
  composition: SavingCompositionVm | undefined,
  code: SavingTraceCode,
  clicLabel: string,
): Trace {
  const origin =
    composition?.products[0]?.family === 'PEE' ? SavingTraceOrigin.ENTREPRISE : SavingTraceOrigin.RETRAITE;
  return SavingTraceBuilder.createSavingInvestmentMobileTrace(origin, code, clicLabel, composition?.title);
}
