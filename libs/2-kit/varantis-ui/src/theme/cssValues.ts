const VUI_PREFIX = /vui-(bg|text|border)-/;

export const isRawCSSColor = (value: unknown): boolean =>
  typeof value === 'string' && ['#', 'rgb', 'hsl', 'var(--'].some((mark) => value.includes(mark));

export const cssColor = (name: string): string => {
  if (!name || isRawCSSColor(name)) return name;
  return VUI_PREFIX.test(name) ? `var(--${name.replace(VUI_PREFIX, '')})` : `var(--color-${name})`;
};
