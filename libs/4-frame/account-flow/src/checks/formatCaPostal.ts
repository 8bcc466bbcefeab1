/** K1A 0B1 */
export function formatCaPostal(text: string | null | undefined): string {
  // "k1a-0b1" becomes "K1A0B1", then "K1A 0B1"; null gives an empty text.
  const plain = (text ?? '').replace(/[\s-]/g, '').toUpperCase();
  return plain.length > 3 ? `${plain.slice(0, 3)} ${plain.slice(3, 6)}` : plain;
}
