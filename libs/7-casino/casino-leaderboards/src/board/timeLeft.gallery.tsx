/*
 * Lists the time-left label for the component gallery, in both designs and on its last day.
 */
import type { GalleryEntry } from '@varantis/ui/gallery';
import { View } from 'react-native';

import { LeaderboardTitle } from '../details/views';
import { LeaderboardTimeLeftBanner } from './timeLeft';

/**
 * Dates are counted from the moment the module loads: 500 hours are 20 full days ahead, whatever
 * today is, and so read "2w left".
 */
const at = (hours: number) => new Date(Date.now() + hours * 3_600_000).toISOString();

export const gallery: GalleryEntry = {
  name: 'LeaderboardTimeLeft',
  component: ({ title, ...props }) => (
    <View className="gap-xs">
      {title && <LeaderboardTitle title={title} />}
      <LeaderboardTimeLeftBanner {...props} />
    </View>
  ),
  props: { startAt: at(-24), endAt: at(500), unified: false },
  states: {
    'under a title': { title: 'Reef Royale' },
    'on its last day': { endAt: at(5) },
    'in the casino editions': { unified: true },
  },
};
