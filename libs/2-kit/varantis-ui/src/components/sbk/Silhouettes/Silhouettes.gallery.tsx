/*
 * Samples of the player silhouettes: football in given colours and in its defaults, baseball, and
 * hockey drawn from NHL_SILHOUETTE_TEAMS, so a kit added to that table shows up here without a
 * change.
 */
import { View } from 'react-native';
import type { GalleryEntry } from '../../../gallery/types';
import {
  BaseballSilhouette,
  FootballSilhouette,
  FootballSilhouetteOptimized,
  HockeySilhouette,
  NHL_SILHOUETTE_TEAMS,
} from './Silhouettes';

const Silhouettes = () => (
  <View className="flex-row flex-wrap gap-xs">
    <FootballSilhouette fill="#14503A" secondaryfill="#F4B728" />
    <FootballSilhouetteOptimized />
    <BaseballSilhouette width={56} height={56} />
    {NHL_SILHOUETTE_TEAMS.map((team) => (
      <HockeySilhouette key={team} team={team} width={56} height={56} />
    ))}
  </View>
);

export const gallery: GalleryEntry = { name: 'Silhouettes', component: Silhouettes };
