/** What a jackpot's games are framed and laid out with. The amounts come from the lobby. */
export { type LinkedProgressiveLotties, LinkedProgressiveWrapper } from './frames';
export { JACKPOT_LIGHTS } from './lights';
export { casinoLinkedProgressiveStyle, JACKPOT_NIGHT, useGoldSurface } from './jackpotStyles';
export { CasinoJackpotsTray, JackpotCollectionBadge, type JackpotTile, type TileGridType, TileRow } from './trays';
