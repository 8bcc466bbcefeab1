/*
 * Describes the game menu for the component gallery: an open menu, 480 high in a view that clips
 * it, under the forced dark theme. The base props show the empty menu, and each state names just
 * the props that differ from them.
 */
import { vuiForceDarkTheme } from '@varantis/core-buildtime-config';
import type { GalleryEntry } from '@varantis/ui/gallery';
import { type ThemeKey, VUITheme } from '@varantis/ui/theme';
import { View } from 'react-native';

import { getIGEMenuBackground } from './backgrounds';
import { IGEMenu, type IGEMenuProps } from './IGEMenu';

const nothing = () => undefined;
/**
 * Chosen once, when the module loads, for the brand of that moment.
 */
const componentMap = { IGEMenuBackground: getIGEMenuBackground() };
/**
 * Used by the failed state, to show that boards still appear when the bonuses don't.
 */
const leaderboards = [{ id: 12, name: 'Reef Royale', status: 'OPEN', topPrize: '$2,500', playerCount: 1204 }];

export const gallery: GalleryEntry = {
  name: 'IGEMenu',
  // The casino editions, which alone have this menu, are dark throughout.
  component: (props: IGEMenuProps) => (
    <VUITheme theme={vuiForceDarkTheme as ThemeKey}>
      <View className="overflow-hidden" style={{ height: 480 }}>
        <IGEMenu {...props} />
      </View>
    </VUITheme>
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
