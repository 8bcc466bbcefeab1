/**
 * Picks the text for a refundable deposit from its payment method and description, using the
 * method name when the description is missing or is not used for that method.
 */
const withoutLead = (description: string, lead: string) =>
  description.startsWith(lead) ? description.slice(lead.length) : description;

const DESCRIBED = ['Visa', 'MasterCard', 'Amex', 'Discover', 'PayPal'];

/** What a deposit is called where the player can have it sent back. */
export function getRefundDisplayLabel(paymentMethod: string, description: string | null | undefined): string {
  if (!description) return paymentMethod;
  if (DESCRIBED.includes(paymentMethod)) return description;
  if (paymentMethod === 'Venmo') return withoutLead(description, 'Venmo ');
  if (paymentMethod !== 'Online Banking' || description.startsWith('Deposit of')) return paymentMethod;
  // 'Online Banking Checking' becomes 'Checking'; a text without that lead comes back whole.
  return withoutLead(description, 'Online Banking ');
}
