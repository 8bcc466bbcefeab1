/** What a jackpot's games are framed and laid out with. The amounts come from the lobby. */
export { DailyJackpotHeader, LinkedProgressiveWrapper } from './frames';
export { casinoLinkedProgressiveStyle, JACKPOT_NIGHT, useGoldSurface } from './jackpotStyles';
export { CasinoJackpotsTray, JackpotCollectionBadge, type JackpotTile, type TileGridType, TileRow } from './trays';
