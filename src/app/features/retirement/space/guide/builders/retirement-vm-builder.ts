/*
 * Turns the guide as the CMS sends it into the tabs and the themes that the pages draw. Themes are
 * built from the top down, product by product and topic by topic, with absent lists replaced by
 * empty ones. The builder keeps no state, so the same guide gives equal results.
 */
import { Injectable } from '@angular/core';
import type { RetirementGuide, RetirementGuideProduct, RetirementGuideTopic } from '@core/models/cms';
import { LegacyTabs } from '@design-system/tabs/legacy-tabs';
import type {
  RetirementContentGroup,
  RetirementContentVm,
  RetirementProductVm,
  RetirementTemplate,
  RetirementThemeVm,
  RetirementTopicVm,
} from '../models/retirement-guide';

/**
 * Looked up by strict equality; a code that isn't listed, such as 1, gives FLAT.
 */
const TEMPLATES = new Map<unknown, RetirementTemplate>([
  [2, 'TITLE_HIGHLIGHTED'],
  [3, 'BORDER'],
  [4, 'FILLED'],
  [5, 'CARD_FORMAT'],
]);

@Injectable({ providedIn: 'root' })
export class RetirementVmBuilder {
  /**
   * Keeps the order of the themes, as the method below does, so a tab's position is also the
   * theme's index.
   */
  buildThemesTabsForRetirementInfoPage({ themes }: RetirementGuide): LegacyTabs<string> {
    return new LegacyTabs(
      (themes ?? []).map(({ title }, index) => ({
        displayedLabel: title,
        eventValue: title,
        isSelected: index === 0,
      })),
    );
  }

  buildThemesDataForRetirementInfoPage({ themes }: RetirementGuide): RetirementThemeVm[] {
    return (themes ?? []).map(({ title, products }) => ({
      title,
      products: (products ?? []).map((product) => this.buildProduct(product)),
    }));
  }

  getRetirementTextLayoutTemplate(template: unknown): RetirementTemplate {
    return TEMPLATES.get(template) ?? 'FLAT';
  }

  /**
   * Only neighbours are joined, which keeps the reading order: FLAT, FLAT, BORDER, FLAT gives
   * three groups and not two.
   */
  getGroupOfContents(contents: readonly RetirementContentVm[]): RetirementContentGroup[] {
    const runs: RetirementContentVm[][] = [];
    for (const content of contents) {
      const run = runs.at(-1);
      // The first content finds no run, and undefined never equals a template, so it opens one.
      if (run?.[0]?.template === content.template) run.push(content);
      else runs.push([content]);
    }
    return runs.map((retirementProductTopicList) => ({ retirementProductTopicList }));
  }

  private buildProduct(product: RetirementGuideProduct): RetirementProductVm {
    // Pages loop over topics and links and read their length without checking that they exist, so
    // both lists, and each category's documents, are always set.
    const { type, label, description, topics, usefulLinkCategories } = product;
    return {
      type,
      label,
      description,
      topics: (topics ?? []).map((topic) => this.buildTopic(topic)),
      links: (usefulLinkCategories?.usefulLink ?? []).map((category) => ({
        ...category,
        documents: category.documents ?? [],
      })),
    };
  }

  private buildTopic(topic: RetirementGuideTopic): RetirementTopicVm {
    const { title, note, image, links } = topic;
    // Templates are resolved before the grouping, so that two unlisted codes, such as 0 and 6,
    // fall into one FLAT run.
    const contents = (topic.contents ?? []).map((content) => ({
      ...content,
      template: this.getRetirementTextLayoutTemplate(content.template),
    }));
    return {
      title,
      titleStyle: 'BLUE_UNDERLINE',
      contents,
      groupedContents: this.getGroupOfContents(contents),
      note,
      imageAsset: image ? { assetName: image.name, displayOnMobile: image.mobileDisplayable } : null,
      links: links ?? [],
    };
  }
}
