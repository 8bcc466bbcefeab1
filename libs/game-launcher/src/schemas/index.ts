/** What the casino's services answer to the launcher. */
export { GameInfoResponseSchema } from '../guard/gameInfo';
export { CustomGameAssetsResponseSchema, LauncherResponseSchema } from '../launcher/services';
export { BonusBalanceResponseSchema, WalletResponseSchema } from '../session/balanceService';
