export { PickAndWin, PickAndWinWeb } from './PickAndWin';
