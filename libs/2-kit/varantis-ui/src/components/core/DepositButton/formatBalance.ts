const grouped = (amount: number) => Math.floor(amount).toLocaleString('en-US');

function shorten(amount: number): string {
  const size = Math.abs(amount);
  // toFixed rounds the exact binary value; locale formatting would round its decimal text.
  if (size < 1_000) return amount.toFixed(2);
  if (size < 10_000) return grouped(amount);
  if (size < 100_000) return `${(amount / 1_000).toFixed(1)}K`;
  if (size < 1_000_000) return `${Math.floor(amount / 1_000)}K`;
  if (size < 10_000_000) return `${(amount / 1_000_000).toFixed(2)}M`;
  if (size < 100_000_000) return `${(amount / 1_000_000).toFixed(1)}M`;
  return `${Math.floor(amount / 1_000_000)}M`;
}

/** A balance in dollars in as few characters as will do: $999.99, $9,999, $12.3K, -$1.25M. */
export const formatBalance = (amount?: number | null, symbol = '$'): string =>
  amount ? shorten(amount).replace(/^-?/, (minus) => minus + symbol) : 'Deposit';
