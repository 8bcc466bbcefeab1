const inText = [
  /\bp\s*o\s+box\b/,
  /\bpob\s+\d/,
  /\bp\s*o\s*bin\b/,
  /\bpost\s+office\s+box\b/,
  /\bbox\s*\d+\b/,
  /\bcaller ?service/,
  /\bfirm ?caller/,
  /\block ?box/,
  /\bdrawer\s*\d+/,
];
/** For those who write it with blanks in unusual places, or with none. */
const inCompactText = [
  /^pobox/,
  /^pob\d/,
  /^pobin/,
  /postofficebox/,
  /callerservice/,
  /firmcaller/,
  /lockbox/,
  /drawer\d/,
];

/** Whether an address line names a box of the post office, where nobody can live. */
export function isPOBox(text: string | null | undefined): boolean {
  if (!text) return false;
  const normalised = text.toLowerCase().replace(/\./g, '').replace(/\s+/g, ' ').trim();
  const compact = normalised.replace(/\s/g, '');
  return inText.some((box) => box.test(normalised)) || inCompactText.some((box) => box.test(compact));
}
