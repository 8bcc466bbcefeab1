import {
  type BonusPick,
  type BonusTileEntry,
  type CasinoBonus,
  type SportsbookBonus,
  transformBonus,
  transformCasinoBonus,
} from '@varantis/reward-center-data/bonuses';

interface BonusSources {
  sportsbook: readonly SportsbookBonus[];
  casino: readonly CasinoBonus[];
  picks: readonly BonusPick[];
}

const byText = (one = '', other = '') => one.localeCompare(other);

/** The next to expire first, after those that never do. Whatever is no bonus keeps its place behind them. */
export const sortBonusTilesByExpiry = (tiles: readonly BonusTileEntry[]): BonusTileEntry[] =>
  [...tiles].sort((one, other) =>
    one.type === 'bonus' && other.type === 'bonus' ? byText(one.bonus.expiresAt, other.bonus.expiresAt) : 0,
  );

/** A tile for everything that can still be used. */
export function buildBonusEntries({ sportsbook, casino, picks }: BonusSources): BonusTileEntry[] {
  const bonuses = [
    ...sportsbook.map((one) => ({ type: 'bonus', bonus: transformBonus(one), vertical: 'sportsbook' }) as const),
    ...casino.map((one) => ({ type: 'bonus', bonus: transformCasinoBonus(one), vertical: 'casino' }) as const),
  ].filter(({ bonus }) => bonus.displayName !== '' && (bonus.daysUntilExpiration ?? 1) > 0);
  const pickTiles = picks.map((pick) => ({ type: 'pick-and-win', ...pick }) as const);
  return [
    ...sortBonusTilesByExpiry(bonuses),
    ...pickTiles.sort((one, other) => byText(one.expiresAt, other.expiresAt)),
  ];
}
