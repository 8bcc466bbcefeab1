/*
 * Samples of TeamAbbrev in its default look and with its own colour and shadow. The lettering
 * fills its parent's height, so Sample gives it a fixed one.
 */
import { View } from 'react-native';
import type { GalleryEntry } from '../../../gallery/types';
import { TeamAbbrev, type TeamAbbrevProps } from './TeamAbbrev';

/** The lettering is made for a coloured surface. */
const Sample = (props: TeamAbbrevProps) => (
  <View className="h-16 rounded-md bg-brand-vrn-pine p-sm">
    <TeamAbbrev {...props} />
  </View>
);

export const gallery: GalleryEntry = {
  name: 'TeamAbbrev',
  component: Sample,
  props: { teamName: 'Denver Altitude' },
  states: { 'colour of its own': { colorOverride: '#F4B728', shadowOffset: { x: 3, y: 3 } } },
};
