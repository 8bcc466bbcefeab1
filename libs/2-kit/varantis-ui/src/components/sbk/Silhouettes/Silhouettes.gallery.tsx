import { View } from 'react-native';
import type { GalleryEntry } from '../../../gallery/types';
import { BaseballSilhouette, FootballSilhouette, HockeySilhouette } from '.';

const Silhouettes = () => (
  <View className="flex-row gap-xs">
    <FootballSilhouette fill="#14503A" secondaryfill="#F4B728" />
    <BaseballSilhouette width={56} height={56} />
    <HockeySilhouette team="min" width={56} height={56} />
  </View>
);

export const gallery: GalleryEntry = { name: 'Silhouettes', component: Silhouettes };
