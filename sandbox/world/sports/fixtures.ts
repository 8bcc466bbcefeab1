/**
 * The events that every fresh sandbox has, for tests to name. A market's id is "<event>-<code>" and a
 * selection's "<market>-<key>": "1001-spread-home".
 */
export const EVENTS = {
  liveBasketball: '1001',
  liveFootball: '1002',
  liveBaseball: '1003',
  liveHockey: '1004',
  liveSoccer: '1005',
  liveTennis: '1006',
  /** American football in two hours, with every kind of pre-match market: home -3.5, total 47.5. */
  showcase: '1007',
  /** Basketball, on either side of the 24 hours within which the app follows prices. */
  in23Hours: '1008',
  in25Hours: '1009',
  /** Before the start, so it names its pitchers. */
  baseball: '1010',
  soccer: '1011',
  /** Basketball whose home money line is closed and whose away money line is not offered. */
  withGaps: '1012',
  fight: '1013',
  golf: '1014',
} as const;

/** The markets of a six-pack. Soccer's main market is its `moneyline`, which also has a `draw`. */
export function linesOf(eventId: string) {
  const market = <Key extends string>(code: string, ...keys: Key[]) => ({
    id: `${eventId}-${code}`,
    ...(Object.fromEntries(keys.map((key) => [key, `${eventId}-${code}-${key}`])) as Record<Key, string>),
  });
  return {
    spread: market('spread', 'home', 'away'),
    moneyline: market('moneyline', 'home', 'away', 'draw'),
    total: market('total', 'over', 'under'),
  };
}

/** The event of a market's or a selection's id. */
export const eventIdOf = (id: string): string => id.split('-')[0]!;
