import type { Account } from '../account';
import { HelpDesk } from '../help-desk';

export interface HelpData {
  readonly help: HelpDesk;
}

export const createHelpData = ({ name, portfolio }: Account): HelpData => ({
  help: new HelpDesk(portfolio.today, name === 'camille'),
});
