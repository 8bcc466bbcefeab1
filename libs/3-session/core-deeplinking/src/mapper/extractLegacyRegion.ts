/** How the sportsbook's web addresses begin: "us/nj/bet/…". Before some sections "bet" is left out. */
const PREFIXES = [
  /^([a-z]{2})\/([a-z]{2}(?:-[a-z]{2})?)\/(bet|casino)(?:\/|$)/,
  /^([a-z]{2})\/([a-z]{2}(?:-[a-z]{2})?)\/(?=(?:registration|reward-center|promos)(?:\/|$))/,
];

export function extractLegacyRegion(path: string): { path: string; regionCode: string | null } {
  for (const prefix of PREFIXES) {
    const match = prefix.exec(path);
    if (match) return { path: path.slice(match[0].length), regionCode: match[2] ?? null };
  }
  return { path, regionCode: null };
}
