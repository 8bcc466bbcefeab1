export { BetslipDeeplinkHandler as default } from '@varantis/betslip-data/sharing';
