import type { ContextUnit } from '@core/models/context-unit';
import { ValueOf, valueSet } from '@core/models/value-set';

/** A gauge is a ring without gaps, a tank a circle filled from below. */
export const DonutType = valueSet('CHART', 'GAUGE', 'TANK');
export type DonutType = ValueOf<typeof DonutType>;

/** "BEETWEEN" puts them at both sides and below. */
export const DonutCaptionPosition = valueSet(
  'TOP',
  'RIGHT',
  'RIGHT_WITH_AMOUNT',
  'LEFT',
  'BOTTOM',
  'BEETWEEN',
);
export type DonutCaptionPosition = ValueOf<typeof DonutCaptionPosition>;

/** "none", "auto", or percents of the room: "50". */
export type FlexPercent = string;

export interface TextFormatter {
  transform(text: string): string;
}

/** How an amount splits into parts. Widths are pixels at the usual text size; they grow with the text. */
export interface DonutModel {
  /** The slices, and their captions. */
  datas: readonly DonutData[];
  /** Of a second ring inside the first one; without captions. */
  datasRank2?: readonly DonutData[];
  donutType?: DonutType;
  /** RIGHT unless given. */
  donutCaptionsPosition?: DonutCaptionPosition;
  /** The hole, in percent of the ring; 80 unless given, 70 for the second ring. */
  innerSizePercent?: number;
  innerSizePercentRank2?: number;
  /** 156 unless given; the ring is 20 wider than that. */
  width?: number;
  widthTablet?: number;
  widthMobile?: number;
  /** Above and below the text of each caption; "8px" unless given. */
  captionMargin?: string;
  captionMarginTablet?: string;
  captionMarginMobile?: string;
  showCaptions?: boolean;
  /** Applied in their order to the translated labels of captions. */
  captionFormatPipes?: readonly TextFormatter[];
  captionFlexPercent?: FlexPercent;
  captionFlexPercentTablet?: FlexPercent;
  captionFlexPercentMobile?: FlexPercent;
  /** Of the amounts, euros unless given; `null` hides them. */
  typeUnit?: ContextUnit | null;
  /** Shown as it is. */
  middleAmount?: number | string;
  middleLibelle?: string;
  showMiddleLibelle?: boolean;
  /** How full a tank is; shown unless false. */
  showMiddlePercent?: boolean;
  middlePercentColor?: string;
  /** Explains the slice that is pointed at. */
  enableTooltip?: boolean;
}

/** One slice and its caption. Colours are values of the theme, as `StyleProvider` reads them. */
export interface DonutData {
  /** Translation key of the caption. */
  libelle?: string;
  amount?: number | null;
  /** In the caption, where it isn't the size of the slice. */
  amountInLabel?: number;
  color?: string;
  /** May hold markup. */
  tooltip?: string;
  /** Higher ones come first, equal ones from small to large. */
  order?: number;
  showInDonut?: boolean;
  showInCaptions?: boolean;
  /** Has a caption even when there is no amount, or a negative one. */
  showWhenEmpty?: boolean;
  showAmountInCaption?: boolean;
  /** Label and amount on one line, also beside an icon. */
  displayInline?: boolean;
  /** With captions at both sides. */
  displayUnderDonut?: boolean;
  /** Takes the place of the colour in the caption. */
  iconName?: string;
  iconColor?: string;
  iconClasses?: string;
  showIconBackground?: boolean;
  hideImage?: boolean;
  hideColor?: boolean;
  /** Has no effect: `hideColor` hides the swatch. */
  hideCaptionColor?: boolean;
  /** Has no effect: the list that holds a slice, `datas` or `datasRank2`, decides its ring. */
  rank?: number;
  /** Of label and amount: "row" or "column". */
  layout?: string;
  /** Along that direction and across it: "space-between end". */
  layoutAlign?: string;
  captionClasses?: string;
  libelleClasses?: string;
  libelleColor?: string;
  amountClasses?: string;
  amountColor?: string;
  /** As `contextUnit` reads it, such as "1.0-1". */
  digitInfo?: string;
}
