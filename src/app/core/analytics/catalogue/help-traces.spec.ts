/*
 * Checks that the language context reaches the page name and the categories. Building the French
 * trace first also shows that its suffix does not leak into the second trace.
 */
import { HelpTraceBuilder, HelpTraces } from './help-traces';

it('marks a help trace with the context of its language, and leaves the table as it is', () => {
  const french = HelpTraceBuilder.createHelpContextualTrace('HELP_FORM_ACTION_SEND', true);
  const other = HelpTraceBuilder.createHelpContextualTrace('HELP_FORM_ACTION_SEND', false);
  expect(french.analyticsData).toMatchObject({
    page: { pageName: 'formulaire de contact - contexte france' },
    qrz: { page_categorie: 'france', event_categorie: 'france', event_site_section: 'besoin d aide' },
  });
  expect(other.analyticsData?.page?.pageName).toBe('formulaire de contact - contexte international');
  // The added page_categorie must not have reached the shared entry.
  expect(HelpTraces.HELP_FORM_ACTION_SEND.qrz).toEqual({ page_site_section: 'besoin d aide' });
});
