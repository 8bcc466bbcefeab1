/** Zeros stand in front while the digit before them is being replaced: "0,500" would be half a dollar. */
const grouped = (digits: string) => (/^0\d/.test(digits) ? digits : (digits || '0').replace(/\B(?=(\d{3})+$)/g, ','));

/** An amount as its field shows it: "1234.5" is "$1,234.50", or "$1,234.5" while it is typed. */
export function formatWagerDisplay(value: string, symbol: string, keepTypedDecimals = false): string {
  // The player's own comma: the next digits decide what it is.
  if (value.includes(',')) return symbol + value;
  const [integer = '', decimals] = value.split('.');
  if (decimals === undefined) return symbol + grouped(integer);
  // A point without digits on either side is only the start of an amount.
  const shown = keepTypedDecimals || value === '.' ? decimals : decimals.padEnd(2, '0').slice(0, 2);
  return `${symbol}${grouped(integer)}.${shown}`;
}

/** What was typed, and the decimals that are only shown ahead of the player. */
export function splitWagerDisplay(value: string, symbol: string): { entered: string; pending: string } {
  const entered = formatWagerDisplay(value, symbol, true);
  return { entered, pending: formatWagerDisplay(value, symbol).slice(entered.length) };
}
