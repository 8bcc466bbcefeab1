/*
 * Lists promotions in a grid whose column count follows the measured width. The promotions of the
 * vertical come first, then, if asked for, the casino's articles and banners in one sorted run.
 * The outer view reports its width, and only then is a list mounted: one that follows the page's
 * scroll, or a FlashList that scrolls by itself. One placeholder stands in for an empty list and
 * tells loading, failure and plain emptiness apart.
 */
import { FlashList, type ListRenderItemInfo } from '@shopify/flash-list';
import {
  useRewardsCenterInfo,
  useRewardsCenterInfoItems,
  useStaticBanners,
} from '@varantis/reward-center-data/information';
import { useSportsbookPromotions, type SportsbookPromotion } from '@varantis/reward-center-data/promotions';
import { BottomSpacer, usePageScroll } from '@varantis/sportsbook-shared';
import { PageNotice } from '@varantis/sportsbook-shared/pageNotice';
import { PageScrolledList } from '@varantis/sportsbook-shared/virtualList';
import { useMemo, useState, type ReactNode } from 'react';
import { View } from 'react-native';
import { PromotionCard, PromotionCardSkeleton } from './PromotionCard';
import { PromotionsFailed } from './PromotionsFailed';
import { useViewablePromosChanged } from './useViewablePromosChanged';

/** A card gets no narrower than this beside another. */
const NARROWEST_CARD = 320;

interface SportsbookPromotionsListProps {
  /** Without one, all that can be shown. */
  vertical?: string;
  /** The casino's articles too. */
  includeRewardsCenterInfo?: boolean;
  /** A card before the others. */
  firstCard?: ReactNode;
}

const renderItem = ({ item, index }: ListRenderItemInfo<SportsbookPromotion>) => (
  <View className="flex-1 px-xs pb-md">
    <PromotionCard promotion={item} position={index} />
  </View>
);
const keyOf = ({ uid }: SportsbookPromotion) => uid;
const INSETS = { paddingHorizontal: 8, paddingTop: 16 };
/**
 * A card counts as seen once half of it is visible.
 */
const VIEWABILITY = { itemVisiblePercentThreshold: 50 };

/** A page of promotions, in as many columns as fit. */
export function SportsbookPromotionsList({
  vertical,
  includeRewardsCenterInfo = false,
  firstCard,
}: SportsbookPromotionsListProps) {
  const { data, isLoading, isError, isRefetching, refetch } = useSportsbookPromotions(vertical);
  const articles = useRewardsCenterInfo(includeRewardsCenterInfo);
  const { isLoading: areArticlesLoading } = useRewardsCenterInfoItems(includeRewardsCenterInfo);
  const banners = useStaticBanners(includeRewardsCenterInfo);
  const onViewableItemsChanged = useViewablePromosChanged();
  // Without a page scroll to follow, the list does its own scrolling and so has to fill the height
  // it is given.
  const isPageScrolled = usePageScroll() !== null;
  const [width, setWidth] = useState(0);
  // At 700 wide two columns of 320 fit, at 1000 three. The lower bound of one covers narrow
  // screens and the width of 0 before the first layout, and keeps the divisions by columns valid.
  const columns = Math.max(1, Math.floor(width / NARROWEST_CARD));

  const promotions = useMemo(() => {
    const own = (data ?? []).filter(({ is_hidden, expired }) => !is_hidden && !expired);
    // A banner without a picture is a draft, or stands elsewhere.
    const shown = banners.filter(({ banner_thumbnail }) => banner_thumbnail);
    // Spreading into a new array keeps the sort off the hooks' own data. A missing priority counts
    // as 0, and equal ones leave articles before banners.
    const casino = [...articles, ...shown].sort((a, b) => (a.sort_priority ?? 0) - (b.sort_priority ?? 0));
    return [...own, ...casino];
  }, [data, articles, banners]);

  let placeholder = (
    <PageNotice
      icon="icon_ui_promotions"
      title="Nothing here right now"
      description="New promotions start every week. Have a look again soon."
    />
  );
  // Loading is tested before failure. A failed refetch with data still at hand shows no error, and
  // none of this is seen once there are promotions to list.
  if (isLoading || areArticlesLoading)
    placeholder = (
      <View className="flex-row flex-wrap" aria-busy>
        {[0, 1, 2].map((card) => (
          <View key={card} className="px-xs pb-lg" style={{ width: `${100 / columns}%` }}>
            <PromotionCardSkeleton />
          </View>
        ))}
      </View>
    );
  else if (isError && !data) placeholder = <PromotionsFailed isRefetching={isRefetching} refetch={refetch} />;

  const list = {
    data: promotions,
    renderItem,
    keyExtractor: keyOf,
    numColumns: columns,
    onViewableItemsChanged,
    viewabilityConfig: VIEWABILITY,
    ListHeaderComponent: firstCard ? <View style={{ width: `${100 / columns}%` }}>{firstCard}</View> : undefined,
    ListEmptyComponent: placeholder,
    contentContainerStyle: INSETS,
    ListFooterComponent: <BottomSpacer additionalHeight={16} />,
  };
  return (
    <View
      testID="promotions-list"
      className={isPageScrolled ? 'w-full' : 'flex-1'}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
    >
      {/* The columns are known with the width; a list that changes them later starts anew. */}
      {width > 0 &&
        (isPageScrolled ? <PageScrolledList key={columns} {...list} /> : <FlashList key={columns} {...list} />)}
    </View>
  );
}
