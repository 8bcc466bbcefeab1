/**
 * Chooses the hint by scheme; whatever is neither tel: nor sms: counts as a page.
 */
export function getAccessibilityHint(address: string): string {
  if (address.startsWith('tel:')) return 'Calls this number';
  if (address.startsWith('sms:')) return 'Opens messaging app';
  return 'Opens in browser';
}
