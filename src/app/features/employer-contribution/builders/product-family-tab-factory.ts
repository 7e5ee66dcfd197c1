/*
 * Makes one tab for each rule that has a product family, in the order given, and marks as selected
 * the tab whose code equals the selected one.
 */
import type { ProductFamilyRule } from '@core/models/employer-contribution';
import { LegacyTabs } from '@design-system/tabs/legacy-tabs';

export const ProductFamilyTabFactory = {
  create: (families: readonly ProductFamilyRule[], selectedCode?: string): LegacyTabs<string> =>
    new LegacyTabs(
      families.flatMap(({ productFamily: family }) =>
        family
          ? {
              displayedLabel: family.displayableCode,
              eventValue: family.code,
              isSelected: family.code === selectedCode,
            }
          : [],
      ),
    ),
};
