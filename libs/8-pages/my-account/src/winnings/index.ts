export { TaxReportableWinningsDetailsScreen } from './TaxReportableWinningsDetailsScreen';
export { TaxReportableWinningsTransactionDetailScreen } from './TaxReportableWinningsTransactionDetailScreen';
export { TaxWinningsView } from './TaxWinningsView';
export { TrwByDateSchema, TrwLastSeenSchema, TrwRecordSchema, TrwSummarySchema } from './taxReportableWinningsApi';
