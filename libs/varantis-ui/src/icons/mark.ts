import table from './iconTable.json';

/** A logo that can't be had is drawn as its name in letters, on a card where it has a fill. */
export interface Mark {
  text: string;
  fill?: string;
  ink?: string;
  width: number;
  height: number;
}

const HEIGHT = 24;
const LETTER = 8.4;
/** Payment marks stand in a column, so all have the shape of a card. */
const CARD_WIDTH = 38;

const marks = table.marks as Record<string, string[]>;

const lettersOf = (name: string) => name.replaceAll('_', ' ').trim().toUpperCase();

export const getMark = (key: string): Mark | undefined => {
  const brand = /^brand_(.+)$/.exec(key)?.[1];
  const logo = /^logo_(.+)$/.exec(key)?.[1];
  if (!brand && !logo) return undefined;
  const [text = '', fill, ink] = brand ? (marks[brand] ?? [lettersOf(brand)]) : [lettersOf(logo ?? '').slice(0, 3)];
  const letters = text.length * LETTER;
  const width = key.startsWith('brand_cc_') ? CARD_WIDTH : Math.round(Math.max(fill ? letters + 12 : letters, HEIGHT));
  return { text, fill, ink, height: HEIGHT, width };
};
