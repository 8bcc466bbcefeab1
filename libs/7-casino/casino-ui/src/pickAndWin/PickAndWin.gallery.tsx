/*
 * Shows the pick banners in the component gallery, one component switching between the phone's and
 * the browser's version.
 */
import type { GalleryEntry } from '@varantis/ui/gallery';
import { View } from 'react-native';

import { PickAndWin, PickAndWinWeb } from './PickAndWin';

const nothing = () => undefined;
/**
 * 3725 seconds read as 01:02:05; the 90,061 below pass one day and read as "1days 01:01:01".
 */
const data = { title: 'Pick and Win', pickAmount: 3, pickResetAfterSeconds: 3725 };

export const gallery: GalleryEntry = {
  name: 'PickAndWin',
  // `webWidth` is taken out here: it picks the browser's banner, sets the wrapper's width, and
  // never reaches either banner.
  component: ({ webWidth, ...props }) =>
    webWidth ? (
      <View style={{ width: webWidth }}>
        <PickAndWinWeb {...props} />
      </View>
    ) : (
      <PickAndWin {...props} />
    ),
  props: { data, onPress: nothing, onInfoPress: nothing },
  states: {
    'bonus picks, for days': { data: { ...data, picksType: 'BONUS', pickResetAfterSeconds: 90_061 } },
    'no picks left': { data: { ...data, pickAmount: 0 } },
    wide: { webWidth: 900 },
    'wide, no picks left': { webWidth: 600, data: { ...data, pickAmount: 0 } },
    'in a column, no picks left': { webWidth: 359, data: { ...data, pickAmount: 0 } },
  },
  width: 359,
};
