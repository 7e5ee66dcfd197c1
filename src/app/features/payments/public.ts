export { InvestmentFacade } from './data/investment-facade';
export { InvestmentMessageFacade } from './data/investment-message-facade';
