/*
 * Gallery entry for a stack of three small cards, shown as a column and as a row.
 */
import type { GalleryEntry } from '../../../gallery/types';
import { Card } from '../Card/Card';
import { Body } from '../Typography/Typography';
import { Cardstack } from '.';

/**
 * The cards are passed as an array, so React needs a key on each.
 */
const cards = ['One', 'Two', 'Three'].map((name) => (
  <Card key={name}>
    <Body>{name}</Body>
  </Card>
));

export const gallery: GalleryEntry = {
  name: 'Cardstack',
  component: Cardstack,
  variants: { flow: { column: {}, row: {} } },
  props: { title: 'Stack', children: cards },
  width: 320,
};
