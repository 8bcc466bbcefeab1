/*
 * Holds the small views around the promotion cards: the switch between offers and history, the
 * empty message and the loading placeholders. The switch changes nothing itself: it emits a topic,
 * the list machine writes the choice into the store, and the store renders the switch anew.
 */
import { GlowPillTabs } from '@varantis/casino-ui/pillTabs';
import { CARD_HEIGHT, CARD_WIDTH, PROMO_TILE_FLIPPER_TOP_OVERFLOW } from '@varantis/casino-ui/promoTile';
import { Skeleton } from '@varantis/casino-ui/skeletons';
import { messageBus } from '@varantis/core-data-stream';
import { PromoCard } from '@varantis/ui/PromoCard';
import { Body } from '@varantis/ui/Typography';
import { View } from 'react-native';

import { PROMO_CARD_IMAGE_ASPECT_RATIO } from '../cards/PromoCardRenderer';
import { listHistoryToggled } from '../topics';
import { getListStore } from './store';

/**
 * The toggle below compares against the id 'history', so a renamed id has to change there too.
 */
const TABS = [
  { id: 'available', label: 'Available' },
  { id: 'history', label: 'History' },
];

/** Only a player has a history. */
export function PromoHistoryToggle() {
  // Throws if no list module has created the store yet.
  const store = getListStore();
  const isAuthenticated = store.useIsAuthenticated();
  const showHistory = store.useShowHistory();
  // Stands after the hooks, since React needs the same hooks to run on every render.
  if (!isAuthenticated) return null;
  return (
    <View className="py-xs">
      <GlowPillTabs
        testID="casino-promos-history-toggle"
        tabs={TABS}
        activeId={showHistory ? 'history' : 'available'}
        onTabChange={(id) => messageBus.emit(listHistoryToggled, { showHistory: id === 'history' })}
      />
    </View>
  );
}

export const PromoEmptyState = () => (
  <View className="flex-1 items-center justify-center p-lg">
    <Body size="md" color="fg-subtle" accessibilityRole="text" className="text-center">
      No promotions are available at this time.
    </Body>
  </View>
);

/**
 * Uses the picture ratio of the real cards, so the layout moves little when they arrive.
 */
export const PromoCardSkeleton = () => (
  <View className="px-xs pt-xs" aria-busy>
    {[0, 1, 2, 3].map((card) => (
      <View key={card} className="px-xs pb-md">
        <PromoCard skeleton className="w-full" imageAspectRatio={PROMO_CARD_IMAGE_ASPECT_RATIO} />
      </View>
    ))}
  </View>
);

/** The same for tiles. */
export const PromoTileSkeleton = () => (
  <View className="items-center px-xs pt-xs" aria-busy>
    {[0, 1, 2, 3].map((tile) => (
      <View key={tile} className="pb-xs" style={{ paddingTop: PROMO_TILE_FLIPPER_TOP_OVERFLOW }}>
        <Skeleton className="rounded-[14px]">
          <View style={{ width: CARD_WIDTH, height: CARD_HEIGHT }} />
        </Skeleton>
      </View>
    ))}
  </View>
);
