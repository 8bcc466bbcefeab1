import table from './iconTable.json';
import { measureLetters } from './measureLetters';

/** A logo that can't be had is drawn as its name in letters, on a card where it has a fill. */
export interface Mark {
  text: string;
  /** A second, smaller line as wide as the first. */
  under?: string;
  fill?: string;
  ink?: string;
  width: number;
  height: number;
  fontSize: number;
}

const HEIGHT = 24;
const LARGEST = 15;
/** Payment marks stand in a column, so all have the shape of a card. */
const CARD_WIDTH = 38;
const MARGIN = 1;
const CARD_MARGIN = 4;

const marks = table.marks as Record<string, string[]>;

const lettersOf = (name: string) => name.replaceAll('_', ' ').trim().toUpperCase();

export const getMark = (key: string): Mark | undefined => {
  const brand = /^brand_(.+)$/.exec(key)?.[1];
  const logo = /^logo_(.+)$/.exec(key)?.[1];
  if (!brand && !logo) return undefined;
  const [letters = '', fill, ink] = brand ? (marks[brand] ?? [lettersOf(brand)]) : [lettersOf(logo ?? '').slice(0, 3)];
  const [text = '', under] = letters.split('/');
  const length = measureLetters(text);
  const margin = fill ? CARD_MARGIN : MARGIN;
  const width = key.startsWith('brand_cc_') ? CARD_WIDTH : Math.max(Math.ceil(length * LARGEST) + 2 * margin, HEIGHT);
  return { text, under, fill, ink, height: HEIGHT, width, fontSize: Math.min(LARGEST, (width - 2 * margin) / length) };
};
