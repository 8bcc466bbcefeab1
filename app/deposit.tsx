export { DepositScreen as default } from '@varantis/app-shell/CashierScreens';
