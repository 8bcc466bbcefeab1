/**
 * Capitalises a whole label or the first letter after each space, leaving the other letters alone.
 */
export type TextFormat = 'uppercase' | 'titlecase' | null;

export function formatText(text: string, format?: TextFormat): string {
  if (format === undefined || format === null) return text;
  if (format !== 'titlecase') return text.toUpperCase();
  return text
    .split(' ')
    .map((word) => word.charAt(0).toUpperCase() + word.slice(1))
    .join(' ');
}
