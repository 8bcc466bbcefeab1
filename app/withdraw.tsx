export { WithdrawScreen as default } from '@varantis/app-shell/CashierScreens';
