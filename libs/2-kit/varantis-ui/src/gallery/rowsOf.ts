import type { GalleryEntry } from './types';

export interface GalleryRow {
  label: string;
  props: Record<string, unknown>;
}

const valueOf = (text: string): unknown => (text === 'true' ? true : text === 'false' ? false : text);

/** One drawing for the component as it comes, one for each row of its class table, one for each named state. */
export function rowsOf({ props = {}, variants = {}, states = {} }: GalleryEntry): GalleryRow[] {
  const rows: GalleryRow[] = [{ label: 'as it comes', props }];
  for (const [axis, values] of Object.entries(variants)) {
    for (const value of Object.keys(values ?? {})) {
      rows.push({ label: `${axis} ${value}`, props: { ...props, [axis]: valueOf(value) } });
    }
  }
  for (const [label, state] of Object.entries(states)) rows.push({ label, props: { ...props, ...state } });
  return rows;
}
