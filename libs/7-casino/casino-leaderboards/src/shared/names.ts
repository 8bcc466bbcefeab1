/** How a player reads their own name on a board: "Mary S.". */
export function createDisplayName(fullName: string): string {
  const words = fullName.trim().split(/\s+/);
  const last = words.length > 1 ? ` ${words.at(-1)!.charAt(0)}.` : '';
  return `${words[0]}${last}`;
}

/** How others read it: "***** S.". A name that came masked stays as it is. */
export function formatMaskedName(name: string): string {
  const lastBlank = name.lastIndexOf(' ');
  return `***** ${lastBlank < 0 ? '' : name.charAt(lastBlank + 1)}.`;
}
