export { TaxReportableWinningsDetailsScreen as default } from '@varantis/my-account/winnings';
