/*
 * Copies help themes and their sub-themes field by field, so other properties of the records do
 * not get through. Each list method accepts null or undefined and then returns an empty list,
 * which means a theme without sub-themes still has a list to iterate. Inactive entries are kept,
 * with their flag.
 */
import type { HelpRequestThemeRecord } from '@core/models/help';
import type { HelpRequestSubTheme, HelpRequestTheme } from '../models/help';

export class HelpRequestThemesFactory {
  static buildHelpRequestThemes(records?: readonly HelpRequestThemeRecord[] | null): HelpRequestTheme[] {
    return (records ?? []).map((record) => HelpRequestThemesFactory.buildHelpRequestTheme(record));
  }

  static buildHelpRequestTheme({ id, label, subThemes, active }: HelpRequestThemeRecord): HelpRequestTheme {
    return { id, label, subThemes: HelpRequestThemesFactory.buildHelpSubThemes(subThemes), active };
  }

  static buildHelpSubThemes(records?: readonly HelpRequestSubTheme[] | null): HelpRequestSubTheme[] {
    return (records ?? []).map((record) => HelpRequestThemesFactory.buildHelpSubTheme(record));
  }

  static buildHelpSubTheme({ id, label, active }: HelpRequestSubTheme): HelpRequestSubTheme {
    return { id, label, active };
  }
}
