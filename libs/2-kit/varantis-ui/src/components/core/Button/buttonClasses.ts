/*
 * Looks up a button's colour classes in the theme tables and sorts them by the part they belong
 * to. `findEntry` picks one entry, the states are added with their prefix, and `sortClasses` deals
 * the names out. An unknown source gives empty strings, not an error.
 */
import type { ThemeMode } from '../../../theme/themeKeys';
import {
  type ButtonType,
  type StateClassEntry,
  typeByModeAndTheme,
  variantThemes,
} from '../../../theme/tables/buttonColors';

export interface ClassSet {
  container: string;
  text: string;
  icon: string;
}

interface ClassSource {
  source: string;
  mode: ThemeMode;
  type: ButtonType;
}

const ICON = /^((?:hover|active|disabled):)?icon-/;
const TEXT = /^((?:hover|active|disabled):)?text-/;

const sortClasses = (classes: string[]): ClassSet => {
  const set: Record<keyof ClassSet, string[]> = { container: [], text: [], icon: [] };
  for (const name of classes) {
    // The tables mark icon colours with 'icon-': 'hover:icon-fg-default' comes out as
    // 'hover:text-fg-default'.
    if (ICON.test(name)) set.icon.push(name.replace('icon-', 'text-'));
    else if (TEXT.test(name)) set.text.push(name);
    else set.container.push(name);
  }
  return { container: set.container.join(' '), text: set.text.join(' '), icon: set.icon.join(' ') };
};

const split = (classes?: string) => classes?.split(' ').filter(Boolean) ?? [];

const findEntry = ({ source, mode, type }: ClassSource): StateClassEntry | undefined =>
  (typeByModeAndTheme as typeof variantThemes)[source]?.[mode]?.[type] ?? variantThemes[source]?.[mode]?.[type];

export const getButtonClasses = (source: ClassSource): ClassSet => {
  const entry = findEntry(source);
  const states = (['hover', 'active', 'disabled'] as const).flatMap((state) =>
    split(entry?.[state]).map((name) => `${state}:${name}`),
  );
  return sortClasses([...split(entry?.base), ...states]);
};

export const getButtonDisabledClasses = (source: ClassSource): ClassSet | null => {
  // These carry no 'disabled:' prefix, so they hold wherever they are added. Null means the entry
  // has no disabled look.
  const disabled = findEntry(source)?.disabled;
  return disabled ? sortClasses(split(disabled)) : null;
};
