/*
 * Pairs a title key with BoHelpPage as help for routes.
 */
import { HelpDataModel } from '@core/navigation/breadcrumb';
import { BoHelpPage } from '../start/pages/bo-help-page';

export const BO_HELP = new HelpDataModel('component.transaction.bo.help.breadcrumb-title', BoHelpPage);
