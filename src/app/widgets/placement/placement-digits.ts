import { ContextUnit } from '@core/models/context-unit';

/** Shares of a placement show as exactly as they are typed. Other units have their usual digits. */
export const placementDigits = (unit: ContextUnit): string | undefined =>
  unit === ContextUnit.PERCENT ? '1.' : undefined;
