/*
 * Describes the guide as the pages draw it: themes hold products, and products hold topics and
 * useful links. The view model builder fills these shapes. Lists are required and may be empty, so
 * only single values need a check for absence.
 */
import { ValueOf, valueSet } from '@core/models/value-set';
import type { TextLayoutType } from '@design-system/tabs/text-layout';
import type { TitleLayoutType } from '@design-system/tabs/title-layout';

export const RetirementUsefulLinkType = valueSet('SIMULATOR', 'DOCUMENT', 'VIDEO');
export type RetirementUsefulLinkType = ValueOf<typeof RetirementUsefulLinkType>;

/**
 * CARD_FORMAT is added to the layouts that the text component takes, so a page has to draw it in
 * another way.
 */
export type RetirementTemplate = TextLayoutType | 'CARD_FORMAT';

export interface RetirementThemeVm {
  title: string;
  products: RetirementProductVm[];
}

export interface RetirementProductVm {
  /** The kind of plan, which names the product in addresses. */
  type?: string;
  label?: string;
  description?: string;
  topics: RetirementTopicVm[];
  links: RetirementUsefulLinkCategoryVm[];
}

export interface RetirementTopicVm {
  title?: string;
  titleStyle: TitleLayoutType;
  contents: RetirementContentVm[];
  /**
   * The same content objects as in `contents`, in the same order, cut into runs.
   */
  groupedContents: RetirementContentGroup[];
  /** HTML. */
  note?: string;
  /**
   * Null when the topic has no image.
   */
  imageAsset: RetirementImageVm | null;
  links: RetirementLinkVm[];
}

export interface RetirementContentVm {
  title?: string;
  /** HTML. */
  content: string;
  template: RetirementTemplate;
}

/** Consecutive contents of one template. */
export interface RetirementContentGroup {
  retirementProductTopicList: RetirementContentVm[];
}

export interface RetirementImageVm {
  /** The image's address. */
  assetName: string;
  /**
   * The topic page leaves the image out unless this is true.
   */
  displayOnMobile?: boolean;
}

export interface RetirementLinkVm {
  url: string;
  label: string;
}

export interface RetirementUsefulLinkCategoryVm {
  type: RetirementUsefulLinkType;
  title?: string;
  documents: RetirementDocumentVm[];
}

export interface RetirementDocumentVm {
  title?: string;
  label?: string;
  url: string;
  description?: string;
}
