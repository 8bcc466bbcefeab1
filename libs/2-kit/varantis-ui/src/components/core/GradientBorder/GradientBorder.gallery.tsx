/*
 * Describes the border's gallery entry: a pill-shaped "Jackpot" label framed in gold. The fluid
 * options are read from the style definition, so they follow it when it changes. Each state
 * changes one prop on top of the shared ones.
 */
import { View } from 'react-native';
import type { GalleryEntry } from '../../../gallery/types';
import { Body } from '../Typography/Typography';
import { GradientBorder } from './GradientBorder';
import { GradientBorderStyles } from './GradientBorderStyles';

export const gallery: GalleryEntry = {
  name: 'GradientBorder',
  component: GradientBorder,
  variants: { fluid: GradientBorderStyles.variants.fluid },
  props: {
    colors: ['#C9A227', '#F5D76E', '#C9A227'],
    borderWidth: 2,
    borderRadius: 100,
    contentBackground: '#14181B',
    children: (
      <View className="px-md py-xs">
        <Body color="fg-global-white">Jackpot</Body>
      </View>
    ),
  },
  states: {
    vertical: { direction: 'vertical' },
    angle: { angle: 180 },
    glow: { glow: true },
    faint: { borderOpacity: 0.25 },
  },
};
