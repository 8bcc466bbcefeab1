/*
 * Lists the banner's narrow and wide variants for the gallery, with and without picks left.
 */
import type { GalleryEntry } from '@varantis/ui/gallery';

import { PickAndWin, PickAndWinWeb } from './PickAndWin';

const nothing = () => undefined;
/**
 * 3725 seconds are 1 h 2 min 5 s; the 90,061 below add a day: 1 d 1 h 1 min 1 s.
 */
const data = { title: 'Pick and Win', pickAmount: 3, pickResetAfterSeconds: 3725 };

export const gallery: GalleryEntry = {
  name: 'PickAndWin',
  // `isWide` only chooses the component and isn't passed on.
  component: ({ isWide, ...props }) => (isWide ? <PickAndWinWeb {...props} /> : <PickAndWin {...props} />),
  props: { data, onPress: nothing, onInfoPress: nothing },
  states: {
    'bonus picks, for days': { data: { ...data, picksType: 'BONUS', pickResetAfterSeconds: 90_061 } },
    'no picks left': { data: { ...data, pickAmount: 0 } },
    wide: { isWide: true },
    'wide, no picks left': { isWide: true, data: { ...data, pickAmount: 0 } },
  },
  width: 359,
};
