/**
 * An app that is a casino alone shows the same pages in two tabs, "/" and "/rewards". A page moves with the first
 * folder that it is in. One without a place belongs to the sportsbook and has no address there.
 */
const places: readonly (readonly [from: string, ...to: string[]])[] = [
  ['(tabs)/casino/leaderboard/'],
  // Leaderboards name a collection by the shorter address.
  ['(tabs)/casino/category/', '(tabs)/(casino)/casino/category/', '(tabs)/(casino)/category/'],
  ['(tabs)/casino/game/', '(tabs)/(casino)/casino/game/'],
  ['(tabs)/casino/info/', '(tabs)/(casino)/casino/info/'],
  ['(tabs)/casino/', '(tabs)/(casino)/'],
  ['(tabs)/promos/leaderboard/', '(tabs)/(casino)/casino/leaderboard/'],
  ['(tabs)/promos/games.'],
  ['(tabs)/promos/', '(tabs)/rewards/'],
  ['(tabs)/'],
  ['(free_games)/'],
  ['(modal)/betslip.'],
  ['(modal)/racebook.'],
  ['(dialog)/racebook-'],
];

/** The addresses of a file of `app/` there, written like the file's own. */
export function placesInCasinoApp(file: string): string[] {
  const place = places.find(([from]) => file.startsWith(`./${from}`));
  if (!place) return [file];
  const [from, ...to] = place;
  return to.map((folder) => file.replace(from, folder));
}
