import type { ComponentType } from 'react';

type Props = Record<string, unknown>;

/** What the gallery page needs to draw a component in every row of its variant table. */
export interface GalleryEntry {
  name: string;
  // The gallery builds props from tables, so it cannot know the component's own type.
  // oxlint-disable-next-line typescript/no-explicit-any
  component: ComponentType<any>;
  /** The variant axes of the component's class table: pass the table's own `variants`. */
  variants?: Record<string, Record<string, unknown>>;
  /** Props shared by every drawing. */
  props?: Props;
  /** Further states worth a look, by name. */
  states?: Record<string, Props>;
  /** A surface of its own for rows that are made for one, by the row's label: "type ghost" is white on white else. */
  surfaces?: Record<string, string>;
  /** The width of one drawing, where the component fills its parent. */
  width?: number;
}
