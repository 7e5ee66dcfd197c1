/** Texts are translation keys. */
export interface NavigationCardModel {
  /** Nothing shows without it. */
  isDisplayed?: boolean;
  /** In place of the plain card, which may carry classes of its page. */
  useTile?: boolean;
  disabled?: boolean;
  menuClass?: string;
  label?: string;
  labelIcon?: string;
  suffix?: string | null;
  /** What a press does, in a row of its own. */
  actionLabel?: string;
  svgIcon?: string;
  icon?: string;
  badge?: { value: string | number; color?: string } | null;
  iconAlignTop?: boolean;
  /** In place of the arrow at the end. */
  navIcon?: string;
  svgNavIcon?: string;
  hasBankCardLogos?: boolean;
}
