/*
 * Shows the spins list store as one of three views: a failure with a retry, placeholder rows while
 * loading, or the list of games. It changes no state itself. Presses go out on the message bus,
 * the machine acts on them, and its writes to the store bring the next view.
 */
import { FlashList } from '@shopify/flash-list';
import { CasinoSectionTitle } from '@varantis/casino-ui/rows';
import { messageBus } from '@varantis/core-data-stream';
import { BottomSpacer, usePageScroll } from '@varantis/sportsbook-shared';
import { PageScrolledList } from '@varantis/sportsbook-shared/virtualList';
import { useValue } from '@varantis/state';
import { Body } from '@varantis/ui/Body';
import { Heading } from '@varantis/ui/Heading';
import { Pressable } from '@varantis/ui/Pressable';
import { Skeleton } from '@varantis/ui/Skeleton';
import { View } from 'react-native';

import type { ShopSpinsListItem } from '../schemas';
import { Picture } from '../shared/Picture';
import { ShopFailed } from '../shared/ShopFailed';
import { shopSpinsListRetryPressed, shopSpinsListSpinSelected } from '../topics';
import { spinsList$ } from './spinsStore';

/**
 * Shared by the real row and its placeholder, so that both have the same spacing and border.
 */
const ROW = 'w-full flex-row items-center gap-md border-b border-fg-minimal py-md';
/**
 * Without the zero shrink a long game name could squeeze the picture below its 120 by 80.
 */
const PICTURE = { width: 120, height: 80, flexShrink: 0 } as const;

const RowSkeleton = () => (
  <View className={ROW}>
    <Skeleton {...PICTURE} rounded="md" />
    <View className="flex-1 gap-sm">
      <Skeleton width="80%" height={16} />
      <Skeleton width="50%" height={12} />
    </View>
    <Skeleton width={40} height={12} />
  </View>
);

/**
 * A press publishes no more than the id. Whether it leads anywhere is for the machine to decide,
 * which ignores it while the list is loading or has failed.
 */
const ShopSpinsListTile = ({ item: { id, gameName, iconImageUrl, creditAmount } }: { item: ShopSpinsListItem }) => (
  <Pressable
    testID="shop-spins-game"
    accessibilityRole="button"
    accessibilityLabel={`Select ${gameName}`}
    onPress={() => messageBus.emit(shopSpinsListSpinSelected, { id })}
    className={`${ROW} active:opacity-80`}
  >
    <Picture
      uri={iconImageUrl}
      label={`${gameName} icon`}
      className="rounded-md border border-fg-minimal bg-bg-layer-two"
      style={PICTURE}
    />
    <View className="flex-1 gap-2xs">
      <CasinoSectionTitle title={gameName} size="md-bold" />
      <Heading size="xs" color="fg-moderate">
        Bonus Spins
      </Heading>
      <Body size="sm-bold" numberOfLines={1}>
        {`${creditAmount} Reward Credits`}
        <Body style={{ fontSize: 9, lineHeight: 14, textAlignVertical: 'top' }}>®</Body>
      </Body>
    </View>
  </Pressable>
);

/**
 * Handed to the list as its header, so it scrolls away with the rows and is absent while the
 * placeholders show.
 */
const Title = () => (
  <Heading size="2xl-bold" role="heading" className="pt-md">
    Bonus Spins
  </Heading>
);
/**
 * This and the key function stand outside the screen so that they stay the same functions from
 * render to render and give the list no cause to redraw its rows.
 */
const renderGame = ({ item }: { item: ShopSpinsListItem }) => <ShopSpinsListTile item={item} />;
/**
 * Ids must be unique within the list, since two rows with one key would be taken for the same row.
 */
const keyOf = ({ id }: ShopSpinsListItem) => id;

/** The games whose spins are on sale. */
export function ShopSpinsListScreen() {
  const { isLoading, isError, items } = useValue(spinsList$);
  // On a desktop the page scrolls, and the list with it.
  const List = usePageScroll() === null ? FlashList : PageScrolledList;
  // Comes before the loading check. A retry clears the error and sets loading in one write, so the
  // placeholders take this view's place at once.
  if (isError) return <ShopFailed onRetry={() => messageBus.emit(shopSpinsListRetryPressed, {})} />;
  return (
    <View className="w-full max-w-2xl flex-1 self-center" aria-busy={isLoading}>
      {isLoading ? (
        <View className="px-md">
          {[0, 1, 2, 3, 4].map((row) => (
            <RowSkeleton key={row} />
          ))}
        </View>
      ) : (
        <List<ShopSpinsListItem>
          data={items}
          renderItem={renderGame}
          keyExtractor={keyOf}
          showsVerticalScrollIndicator={false}
          ListHeaderComponent={Title}
          ListFooterComponent={BottomSpacer}
          contentContainerStyle={{ paddingHorizontal: 16 }}
        />
      )}
    </View>
  );
}
