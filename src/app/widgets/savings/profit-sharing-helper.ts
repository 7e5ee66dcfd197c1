/**
 * Decides by `type` alone; a missing option is not mandatory.
 */
export class ProfitSharingHelper {
  static isMandatory(option: { type?: string } | null | undefined): boolean {
    return option?.type === 'MANDATORY_PROFIT_SHARING';
  }
}
