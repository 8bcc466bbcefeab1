export { TransactionHistoryView } from './TransactionHistoryView';
export { CasinoTransactionsSchema, TransactionListSchema } from './transactionHistoryApi';
