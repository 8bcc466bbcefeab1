export { TaxReportableWinningsTransactionDetailScreen as default } from '@varantis/my-account/winnings';
