/*
 * Draws the page that lists promotions, with a toggle between the current ones and the player's
 * history. Both halves read the list store and go through the same order: placeholders while
 * loading, then a failure or an empty state, then the cards in columns. Nothing is fetched here.
 * Retries are sent over the message bus, and the answer comes back through the store.
 */
import { PROMO_TILE_FLIPPER_TOP_OVERFLOW } from '@varantis/casino-ui/promoTile';
import { forYouRefreshRequestedTopic, messageBus } from '@varantis/core-data-stream';
import { usePageScroll } from '@varantis/sportsbook-shared';
import { PageNotice } from '@varantis/sportsbook-shared/pageNotice';
import { Callout } from '@varantis/ui/Callout';
import type { ReactElement } from 'react';
import { View } from 'react-native';

import { isServiceUnavailable } from '../client';
import type { Promo, PromoHistoryItem } from '../records';
import { listHistoryToggled } from '../topics';
import { ListComponentMap } from './componentMap';
import { getPromoKey } from './ordering';
import { getListStore } from './store';
import { usePromoImpressionTracking } from './usePromoImpressionTracking';
import { useSteadyOrder } from './useSteadyOrder';

const CONTENT = { paddingHorizontal: 8, paddingTop: 8 };

/**
 * Tiles reach out of their box at the top, so their cell adds that much padding, or they would
 * overlap the row above. Other cards fill the width of the column.
 */
const Cell = ({ children }: { children: ReactElement }) =>
  ListComponentMap.hasTiles ? (
    <View className="flex-1 items-center pb-xs" style={{ paddingTop: PROMO_TILE_FLIPPER_TOP_OVERFLOW }}>
      {children}
    </View>
  ) : (
    <View className="flex-1 px-xs pb-md">{children}</View>
  );

/**
 * The render functions stand at module level so that the list gets the same function on every
 * render and has no reason to redraw its cells.
 */
const renderPromo = ({ item }: { item: Promo }) => (
  <Cell>
    <ListComponentMap.Card promo={item} />
  </Cell>
);
const renderHistory = ({ item }: { item: PromoHistoryItem }) => (
  <Cell>
    <ListComponentMap.HistoryCard item={item} />
  </Cell>
);

/** An empty list after a failure says nothing about what is offered. */
function Failure({ error, onRetry }: { error: Error; onRetry: () => void }) {
  // Changes only the words. An outage asks for patience and any other error points to the
  // connection, while the button does the same in both cases.
  const isDown = isServiceUnavailable(error);
  return (
    <PageNotice
      isError
      title={isDown ? 'Casino promotions are taking a short break' : 'We couldn’t load your promotions'}
      description={
        isDown
          ? 'We’re working on them. Please try again in a few minutes.'
          : 'Please check your connection and try again.'
      }
      action={{ text: 'Try Again', onPress: onRetry }}
    />
  );
}

/**
 * Asks for a refresh by message, because the page has no hold on the loader. The result arrives
 * through the store.
 */
const reload = () => void messageBus.emit(forYouRefreshRequestedTopic, {});

/** The bonuses and the editors' banners come from two services, and one may fail alone. */
const Incomplete = () => (
  <View className="px-md pt-xs">
    <Callout
      announce
      status="negative"
      title="Some promotions are missing"
      description="We couldn’t load all of them."
      primaryCta={{ text: 'Try Again', onPress: reload }}
      showSecondaryCta={false}
    />
  </View>
);

/**
 * Shows what is on offer now. The hooks all run before the first return, since their number and
 * order must not depend on the loading state.
 */
function CurrentPromos() {
  const store = getListStore();
  const promos = useSteadyOrder(store.usePromos());
  const isLoading = store.useIsLoading();
  const error = store.useError();
  const tracking = usePromoImpressionTracking();
  const { Skeleton, EmptyState, ColumnList } = ListComponentMap;
  // The loader reports loading only while it has no promotions and has never loaded fully. A
  // refresh in the background therefore leaves the cards in place, while a retry after a complete
  // failure brings the placeholders back.
  if (isLoading) return <Skeleton />;
  if (promos.length === 0) {
    // An empty list is called empty only when there is no error. Otherwise the player would read
    // that nothing is on offer when the request has failed.
    if (!error) return <EmptyState />;
    return <Failure error={error} onRetry={reload} />;
  }
  // The cards of the half that arrived stay, with a callout above them. Once both halves have
  // loaded, a later failure isn't announced, as the cards from before are kept.
  const isIncomplete = error !== null && !store.hasLoaded();
  return (
    <>
      {isIncomplete && <Incomplete />}
      <ColumnList<Promo>
        data={promos}
        renderItem={renderPromo}
        keyExtractor={(promo, index) => getPromoKey(promo, index, promos)}
        contentContainerStyle={CONTENT}
        {...tracking}
      />
    </>
  );
}

/**
 * Follows the same steps as the current promotions, with the history's own loading state and
 * error, so a failure on one side doesn't show on the other.
 */
function PastPromos() {
  const store = getListStore();
  const items = store.useHistoryPromos();
  const isLoading = store.useIsHistoryLoading();
  const error = store.useHistoryError();
  const { Skeleton, EmptyState, ColumnList } = ListComponentMap;
  if (isLoading) return <Skeleton />;
  if (items.length === 0) {
    if (!error) return <EmptyState />;
    // The retry repeats the message that opens the history, with showHistory true, so the view
    // stays where it is.
    return <Failure error={error} onRetry={() => messageBus.emit(listHistoryToggled, { showHistory: true })} />;
  }
  return (
    <ColumnList<PromoHistoryItem>
      data={items}
      renderItem={renderHistory}
      keyExtractor={({ bonusInstanceId }) => bonusInstanceId}
      contentContainerStyle={CONTENT}
    />
  );
}

/** The list of the casino's promotions, and of those that the player has had. */
export function PromoList() {
  const showHistory = getListStore().useShowHistory();
  // Null means that no page around the list scrolls. The list then scrolls itself and needs flex-1
  // for a bounded height. In a scrolling page it takes the full width and grows with its content.
  const isPageScrolled = usePageScroll() !== null;
  const { HistoryToggle } = ListComponentMap;
  return (
    <View testID="casino-promos-list" className={isPageScrolled ? 'w-full' : 'flex-1'}>
      <HistoryToggle />
      {showHistory ? <PastPromos /> : <CurrentPromos />}
    </View>
  );
}
