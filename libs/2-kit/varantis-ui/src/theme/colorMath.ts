/**
 * Reads colour texts into channels, and mixes, compares and prints them. Red, green and blue are
 * on a scale of 255, alpha on a scale of 1. Parsing gives undefined for what it can't read, so
 * callers must check before passing the result on. Luminance and contrast leave alpha out of
 * account.
 */
interface Rgba {
  r: number;
  g: number;
  b: number;
  a: number;
}

const named: Record<string, string> = { black: '#000000', white: '#FFFFFF', transparent: '#00000000' };
const clamp = (value: number, max: number) => Math.min(max, Math.max(0, value));

const parseHex = (hex: string): Rgba | undefined => {
  // Short forms double each digit: "f80" becomes "ff8800", and a fourth digit becomes the alpha
  // pair.
  const full = hex.length < 5 ? [...hex].map((digit) => digit + digit).join('') : hex;
  if (!/^([0-9a-f]{6}|[0-9a-f]{8})$/i.test(full)) return undefined;
  const [r = 0, g = 0, b = 0, a = 255] = full.match(/../g)?.map((pair) => Number.parseInt(pair, 16)) ?? [];
  return { r, g, b, a: a / 255 };
};

const fromHsl = (h: number, s: number, l: number, a: number): Rgba => {
  const channel = (n: number) => {
    // For h = 120, s = 1, l = 0.5, green has k = (8 + 4) % 12 = 0 and gets 255, while red has k =
    // 4 and gets 0.
    const k = (n + h / 30) % 12;
    return 255 * (l - s * Math.min(l, 1 - l) * Math.max(-1, Math.min(k - 3, 9 - k, 1)));
  };
  return { r: channel(0), g: channel(8), b: channel(4), a };
};

/** Reads hexadecimal, rgb() and hsl() colours; nothing for a variable or a token. */
export const parseColor = (text: string): Rgba | undefined => {
  // A trailing stop position is cut off, so "#fff 50%" from a gradient reads as "#fff".
  const color = (named[text.trim().toLowerCase()] ?? text.trim()).replace(/\s+\d+(\.\d+)?%$/, '');
  if (color.startsWith('#')) return parseHex(color.slice(1));
  const found = /^(rgb|hsl)a?\(([^)]*)\)?/i.exec(color);
  if (!found) return undefined;
  const parts = (found[2] ?? '').split(/[\s,/]+/).filter(Boolean);
  // Only a percentage in fourth place is divided here; saturation and lightness lose their sign in
  // parseFloat and are divided below.
  const [x, y, z, alpha = 1] = parts.map(
    (part, index) => Number.parseFloat(part) / (index === 3 && part.endsWith('%') ? 100 : 1),
  );
  if (x === undefined || y === undefined || z === undefined || [x, y, z, alpha].some(Number.isNaN)) return undefined;
  // The double remainder brings a negative hue into range: -30 becomes 330.
  return found[1]?.toLowerCase() === 'hsl'
    ? fromHsl(((x % 360) + 360) % 360, y / 100, z / 100, alpha)
    : { r: clamp(x, 255), g: clamp(y, 255), b: clamp(z, 255), a: clamp(alpha, 1) };
};

export const toHex = ({ r, g, b, a }: Rgba): string => {
  // An opaque colour keeps the six-digit form; the alpha pair is added only below 1.
  const channels = a < 1 ? [r, g, b, a * 255] : [r, g, b];
  return `#${channels.map((value) => Math.round(clamp(value, 255)).toString(16).padStart(2, '0')).join('')}`;
};

/** Mixes in sRGB, as the stylesheet's own colour mix does; `share` is that of the first colour. */
export const mixColors = (first: Rgba, second: Rgba, share: number): Rgba => {
  const part = (key: keyof Rgba) => first[key] * share + second[key] * (1 - share);
  return { r: part('r'), g: part('g'), b: part('b'), a: part('a') };
};

export const getLuminance = ({ r, g, b }: Rgba): number => {
  const linear = (value: number) => {
    const share = value / 255;
    return share <= 0.04045 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4;
  };
  return 0.2126 * linear(r) + 0.7152 * linear(g) + 0.0722 * linear(b);
};

export const getContrast = (first: Rgba, second: Rgba): number => {
  // Sorting makes the order of the arguments irrelevant; black and white give 1.05 / 0.05 = 21.
  const [dark = 0, light = 0] = [getLuminance(first), getLuminance(second)].sort((a, b) => a - b);
  return (light + 0.05) / (dark + 0.05);
};

// Where black and white stand out equally.
const MIDDLE = Math.sqrt(1.05 * 0.05) - 0.05;

export const getReadableColor = (color: Rgba): '#000' | '#fff' => (getLuminance(color) > MIDDLE ? '#000' : '#fff');
