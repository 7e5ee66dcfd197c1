/**
 * Describes a units adjustment as two sides of the same shape, each with a header and its figures.
 */
export interface UnitsAdjustmentHeader {
  titleHeader: string;
  labelHeader?: string;
}

export interface UnitsAdjustmentFigures {
  /**
   * Set on the side before the adjustment only.
   */
  ratio?: number;
  /** In euros; 0 when unknown. */
  unitValue?: number | null;
  /**
   * The day of the unit value, not that of the adjustment.
   */
  date?: string;
  unitNumber?: number;
  unitDividendNumber?: number;
  unitPlegedNumber?: number;
  /**
   * In euros; 0 when the record has none.
   */
  amount?: number | null;
}

export interface UnitsAdjustmentSide {
  header: UnitsAdjustmentHeader;
  datas: UnitsAdjustmentFigures;
}

export interface UnitsAdjustmentDetail {
  dataTitle: string;
  demandeDate: string;
  detailStatus?: string;
  companyName?: string | null;
  beforeAdjustment: UnitsAdjustmentSide;
  afterAdjustment: UnitsAdjustmentSide;
}
