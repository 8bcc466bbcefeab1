/*
 * Gallery entry for the title line on its own, outside a card. Padding is passed in because the
 * head has none by default. `isOpen` makes a visible difference only together with `collapsible`,
 * and only the `details` state, having an `onClick`, renders as a button.
 */
import type { GalleryEntry } from '../../../gallery/types';
import { Icon } from '../Icon/Icon';
import { CardHead } from './CardHead';

export const gallery: GalleryEntry = {
  name: 'CardHead',
  component: CardHead,
  variants: { collapsible: { true: {}, false: {} }, isOpen: { true: {}, false: {} } },
  props: { title: 'Player Points', paddingClasses: 'p-3' },
  states: {
    details: { description: 'Includes overtime', details: [{ type: 'sgp' }], collapsible: true, onClick: () => {} },
    icon: { leadingIcon: <Icon name="ui_fire_bets_color" size="md" decorative />, actionText: 'View All' },
    long: {
      title: 'To Score Two or More Touchdowns in the Second Half of the Game',
      details: [{ type: 'sgp' }],
      collapsible: true,
    },
  },
  width: 320,
};
