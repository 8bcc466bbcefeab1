/*
 * Describes the in-game menu for a component gallery. The base props show it open with empty lists
 * and callbacks that do nothing, and the entries under `states` name only the props that differ
 * from those.
 */
import type { GalleryEntry } from '@varantis/ui/gallery';
import { View } from 'react-native';

import { getIGEMenuBackground } from './backgrounds';
import { IGEMenu, type IGEMenuProps } from './IGEMenu';

const nothing = () => undefined;
const componentMap = { IGEMenuBackground: getIGEMenuBackground() };
const leaderboards = [{ id: 12, name: 'Reef Royale', status: 'OPEN', topPrize: '$2,500', playerCount: 1204 }];

export const gallery: GalleryEntry = {
  name: 'IGEMenu',
  // Height is fixed and overflow hidden, so whatever the menu draws beyond 480 is cut off.
  component: (props: IGEMenuProps) => (
    <View className="overflow-hidden" style={{ height: 480 }}>
      <IGEMenu {...props} />
    </View>
  ),
  props: {
    menuOpen: true,
    bonuses: [],
    leaderboards: [],
    bonusesLoading: false,
    bonusesError: null,
    onClose: nothing,
    onRetry: nothing,
    onDeposit: nothing,
    componentMap,
  },
  states: {
    loading: { bonusesLoading: true },
    'bonuses failed, with a board': { bonusesError: new Error('down'), leaderboards },
  },
  width: 375,
};
