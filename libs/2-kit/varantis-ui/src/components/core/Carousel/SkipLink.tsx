/** Lets the keyboard jump over a long strip in the browser's own pages; the phone has nothing to skip to. */
export function SkipLink(_props: { label?: string; anchorTag?: string }) {
  return null;
}
