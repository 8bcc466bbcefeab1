/*
 * Shows the silhouettes of several sports side by side in the gallery.
 */
import { View } from 'react-native';
import type { GalleryEntry } from '../../../gallery/types';
import { AthleteSilhouette, type AthleteSilhouetteProps } from './AthleteSilhouette';

/**
 * The feed's "football" comes out as soccer, and golf, which has no poses, as the person icon. The
 * spread comes last, so a state may override sport and size.
 */
const Sports = (props: AthleteSilhouetteProps) => (
  <View className="flex-row flex-wrap">
    {['basketball', 'americanfootball', 'icehockey', 'football', 'tennis', 'golf'].map((sport) => (
      <AthleteSilhouette key={sport} sport={sport} size={110} {...props} />
    ))}
  </View>
);

export const gallery: GalleryEntry = {
  name: 'AthleteSilhouette',
  component: Sports,
  width: 340,
  states: { 'flipped, in another pose': { flip: true, pose: 5 } },
};
