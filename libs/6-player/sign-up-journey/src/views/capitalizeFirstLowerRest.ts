/** "aNN" gives "Ann". */
export function capitalizeFirstLowerRest(text: string): string {
  // Trimmed first, or a leading space would count as the first letter.
  const trimmed = text.trim();
  return trimmed.charAt(0).toUpperCase() + trimmed.slice(1).toLowerCase();
}
