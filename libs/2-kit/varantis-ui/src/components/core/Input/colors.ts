// The foundation has functions of these names with other results: these write variables without
// "color-" where it adds it, so the two must not be merged.
const isRawColor = (name: string) => /#|rgb|hsl|var\(--/.test(name);

export const cssColor = <T extends string | undefined | null>(name: T): T | string => {
  if (!name || isRawColor(name)) return name;
  return `var(--${name.replace(/vui-(bg|text|border)-/, '')})`;
};

export const toColorVar = (color: string): string => {
  if (/^(#|rgb|hsl)/.test(color)) return color;
  const inner = /^var\(--(.*)\)$/.exec(color)?.[1];
  if (inner === undefined) return `var(--color-${color})`;
  return inner.startsWith('color-') || /\s/.test(inner) ? color : `var(--color-${inner})`;
};
