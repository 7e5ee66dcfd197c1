/*
 * Maps CMS records to the shapes that the content pages show. The functions are pure and keep the
 * order of their input, on which the headings of the documentation depend.
 */
import type { CmsText, Documentation, SaverGuide } from '@core/models/cms';
import { DocumentationAccountManager } from '@core/models/cms-values';
import type { CmsVm, DocumentationVm, SaverGuideVm } from '../models/content';

const contentsOf = (items: readonly CmsText[]): CmsVm => ({ content: items.map(({ content }) => content) });

/**
 * An unknown or absent code gives undefined, so two neighbours with different unknown codes count
 * as the same manager.
 */
const accountManagerOf = ({
  accountManagerCompany,
}: Documentation): DocumentationAccountManager | undefined =>
  Object.values(DocumentationAccountManager).find((code) => code === accountManagerCompany);

export class CmsViewModel {
  static buildCmsFromLegalNotices(notices: readonly CmsText[]): CmsVm {
    return contentsOf(notices);
  }

  static buildCmsFromTOS(terms: readonly CmsText[]): CmsVm {
    return contentsOf(terms);
  }

  /**
   * The rules are a single text, wrapped in a list to share the shape of the others.
   */
  static buildCmsFromSecurityRules(rules: CmsText): CmsVm {
    return contentsOf([rules]);
  }

  /** Headings tell the account managers apart; the keeper's own texts alone need none. */
  static buildDocumentationVms(items: readonly Documentation[]): DocumentationVm[] {
    // KVO, nobody and undefined become KVO, undefined and undefined. The second differs from KVO,
    // so titles are needed; the first two items then get one and the third, equal to its
    // neighbour, does not.
    const managers = items.map(accountManagerOf);
    const needsTitles = managers.some((manager) => manager !== 'KVO');
    return items.map(({ content }, i) => ({
      accountManagerCompany: managers[i],
      displayAccountTitle: needsTitles && (i === 0 || managers[i] !== managers[i - 1]),
      content,
    }));
  }

  static buildSaverGuideVms(guides: readonly SaverGuide[]): SaverGuideVm[] {
    return guides.map(({ format, currentPublicationId }) => ({
      format,
      publicationId: currentPublicationId,
    }));
  }
}
