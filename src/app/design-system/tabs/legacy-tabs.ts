/**
 * Holds tabs as mutable data, with an optional picture behind them.
 */
export interface LegacyTab<T = unknown> {
  /** Shown as it is. */
  displayedLabel: string;
  eventValue: T;
  isSelected: boolean;
}

export class LegacyTabs<T = unknown> {
  constructor(
    readonly tabsData: readonly LegacyTab<T>[],
    readonly backgroundPicture?: string,
  ) {}

  get isBackgroundPictureDisplayable(): boolean {
    return !!this.backgroundPicture;
  }

  get isTabsDisplayable(): boolean {
    return this.tabsData.length > 0;
  }

  /**
   * Marks by value and changes the tab objects in place; a value found nowhere leaves no tab
   * marked.
   */
  select({ eventValue }: LegacyTab<T>): void {
    for (const tab of this.tabsData) tab.isSelected = tab.eventValue === eventValue;
  }
}
