/*
 * Reduces contacts and questions from the content system to what the help screens show, treating
 * missing lists as empty.
 */
import type { Contact, FaqTheme } from '@core/models/cms';
import type { FaqItemVm, FaqThemeVm } from '../models/help';

export class HelpViewModel {
  static buildContacts(records?: readonly Contact[] | null): Contact[] {
    return (records ?? []).map(({ postalAddress, phoneNumber }) => ({ postalAddress, phoneNumber }));
  }

  static buildFaqThemes(records?: readonly Partial<FaqTheme>[] | null): FaqThemeVm[] {
    // Empty slots among the items are removed before the themes are filtered, so a theme holding
    // nothing but such slots disappears too.
    return (records ?? [])
      .map(({ theme = '', items }) => ({
        theme,
        items: (items ?? []).filter(Boolean).map((item) => HelpViewModel.buildFaqItem(item)),
      }))
      .filter(({ items }) => items.length > 0);
  }

  static buildFaqItem({ question, response }: NonNullable<FaqTheme['items']>[number]): FaqItemVm {
    return { question, response: { content: [response] } };
  }
}
