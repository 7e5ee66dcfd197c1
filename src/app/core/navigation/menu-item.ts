import type { FeatureCode } from '../models/feature-code';

/** One entry of the tab bar or of the side menu. */
export interface MenuItem {
  /** Translation key. */
  label: string;
  /** As `app-icon` reads it. */
  icon: string;
  link?: string;
  menuId?: string;
  /** Logged when the entry is chosen. */
  logFeatureCode?: string;
  /** Shown to employees who may use at least one of them; without any, to everybody. */
  featureCodes?: readonly FeatureCode[];
}
