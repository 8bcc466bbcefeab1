/** The form in which codes are sent to a stored number; null when there is none. */
export function toPushPhone(mobileNumber: string | null | undefined): string | null {
  const digits = (mobileNumber ?? '').replace(/\D/g, '');
  if (!digits) return null;
  return digits.length <= 10 ? `+1${digits}` : `+${digits}`;
}
