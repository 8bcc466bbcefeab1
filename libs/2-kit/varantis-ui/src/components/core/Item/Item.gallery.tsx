/*
 * Shows Item in the gallery with its style variants, two rows of text and a trailing icon. The
 * extra state passes a swipe option, which switches Item to its swipeable form.
 */
import type { GalleryEntry } from '../../../gallery/types';
import { Icon } from '../Icon/Icon';
import { Body } from '../Typography/Typography';
import { Item } from './Item';
import { itemStyles } from './itemStyles';

export const gallery: GalleryEntry = {
  name: 'Item',
  component: Item,
  variants: itemStyles.variants,
  width: 360,
  props: {
    children: [
      <Body key="a">Recent search</Body>,
      <Body key="b" size="sm" color="fg-subtle">
        Football
      </Body>,
    ],
    trailing: <Icon name="icon_ui_x" size="md" color="fg-default" />,
  },
  states: { 'swipe options': { swipeOptions: [{ text: 'Remove', bgColor: 'status-negative' }] } },
};
