const grouped = (amount: number) => Math.floor(amount).toLocaleString('en-US');

/** A balance in dollars in as few characters as will do: $999.99, $9,999, $12.3K, $1.25M. */
export function formatBalance(amount?: number | null, symbol = '$'): string {
  if (!amount) return 'Deposit';
  const size = Math.abs(amount);
  // toFixed rounds the exact binary value; locale formatting would round its decimal text.
  if (size < 1_000) return `${symbol}${amount.toFixed(2)}`;
  if (size < 10_000) return `${symbol}${grouped(amount)}`;
  if (size < 100_000) return `${symbol}${(amount / 1_000).toFixed(1)}K`;
  if (size < 1_000_000) return `${symbol}${Math.floor(amount / 1_000)}K`;
  if (size < 10_000_000) return `${symbol}${(amount / 1_000_000).toFixed(2)}M`;
  if (size < 100_000_000) return `${symbol}${(amount / 1_000_000).toFixed(1)}M`;
  return `${symbol}${Math.floor(amount / 1_000_000)}M`;
}
