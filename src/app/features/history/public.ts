export { TransactionHistoryFacade } from './data/transaction-history-facade';
export type { TransactionCard } from './models/transaction-card';
