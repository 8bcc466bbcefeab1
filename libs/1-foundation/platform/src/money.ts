/**
 * Money travels in cents and is typed in dollars. Binary fractions make 19.99 * 100 a little less
 * than 1999, so the product is rounded, never cut.
 */
export function dollarsToCents(dollars: number): number {
  const cents = Math.round(Math.abs(dollars) * 100 + 1e-7);
  return dollars < 0 && cents !== 0 ? -cents : cents;
}

export function centsToDollars(cents: number): number {
  return cents / 100;
}
