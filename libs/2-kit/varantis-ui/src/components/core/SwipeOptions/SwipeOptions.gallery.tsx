/*
 * Gallery entry for the swipe tiles, with a pair that has icon and text and a state with one tile
 * of text alone.
 */
import { View } from 'react-native';
import type { GalleryEntry } from '../../../gallery/types';
import { SwipeOptions } from '.';
import { type SwipeOption } from './SwipeOptions';

/** The tiles are as tall as the row that reveals them. */
const Row = ({ options }: { options: SwipeOption[] }) => (
  <View className="h-16">
    <SwipeOptions options={options} />
  </View>
);

/**
 * `Row` is the component here because the tiles take their height from the parent, which has to
 * have one.
 */
export const gallery: GalleryEntry = {
  name: 'SwipeOptions',
  component: Row,
  props: {
    options: [
      { text: 'Share', bgColor: 'bg-primary', icon: 'ui_launch', iconSize: 'sm' },
      { text: 'Remove', bgColor: 'status-negative', icon: 'icon_ui_x', iconSize: 'sm' },
    ],
  },
  states: { 'text alone': { options: [{ text: 'Remove', bgColor: 'status-negative' }] } },
};
