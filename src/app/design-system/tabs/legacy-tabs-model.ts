/**
 * Describes tabs as plain data with one marked by value.
 */
export interface LegacyTabModel<T = unknown> {
  /** Shown as it is. */
  displayedLabel: string;
  eventValue: T;
  isSelected: boolean;
}

export class LegacyTabsModel<T = unknown> {
  constructor(
    readonly tabsData: readonly LegacyTabModel<T>[],
    readonly backgroundPicture?: string,
  ) {}

  get isBackgroundPictureDisplayable(): boolean {
    return !!this.backgroundPicture;
  }

  get isTabsDisplayable(): boolean {
    return this.tabsData.length > 0;
  }

  /**
   * Compares values, not objects, so a tab from an earlier set works too; tabs sharing a value are
   * all marked.
   */
  select({ eventValue }: LegacyTabModel<T>): void {
    for (const tab of this.tabsData) tab.isSelected = tab.eventValue === eventValue;
  }
}
