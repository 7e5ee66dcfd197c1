export interface ChipFilterOption {
  value: string;
  /** Translation key. */
  displayName: string;
  disabled: boolean;
  selected: boolean;
  /** Indented under a heading. */
  paddingLeft?: boolean;
  labelItalic?: boolean;
}
