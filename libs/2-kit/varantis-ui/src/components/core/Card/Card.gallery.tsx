/*
 * Gallery entry for the card. The variant choices are taken from the card's own class table, so an
 * option added there to a picked variant turns up here too. The states cover the rest; `closed`
 * needs `collapsible`, without which `initiallyOpen` has no effect.
 */
import type { GalleryEntry } from '../../../gallery/types';
import { Body } from '../Typography/Typography';
import { Card } from './Card';
import { styles } from './styles';

const { rounded, bg, showBorder, borderColor, gap, shadow, noPad } = styles.variants;

export const gallery: GalleryEntry = {
  name: 'Card',
  component: Card,
  variants: { rounded, bg, showBorder, borderColor, gap, shadow, noPad },
  props: { title: 'Moneyline', children: <Body>Who wins the game, overtime included.</Body> },
  states: {
    collapsible: { collapsible: true, description: 'Includes overtime' },
    closed: { collapsible: true, initiallyOpen: false },
    footer: {
      children: [
        <Body key="body">Body</Body>,
        <Card.Footer key="footer">
          <Body>Footer</Body>
        </Card.Footer>,
      ],
    },
  },
  width: 320,
};
