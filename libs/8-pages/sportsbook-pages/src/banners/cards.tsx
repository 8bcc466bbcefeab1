/*
 * Draws one banner of the carousel. BannerCard catches drawing errors and lets Card choose by
 * layout between a promotion with a button and an event with prices. Both kinds sit in Frame,
 * which gives them the same size and the picture behind. Presses are handed to the functions of
 * ./presses together with the banner's place, so the cards themselves decide nothing about routes
 * or reports. AllPromotions fills in for what can't be drawn, here and in PageBanners.
 */
import { vuiForceDarkTheme } from '@varantis/core-buildtime-config';
import { BANNER_LAYOUT, getMapsFromBanners, type PageBanner } from '@varantis/reward-center-data/banners';
import { ROUTES } from '@varantis/sportsbook-shared';
import { ComponentErrorBoundary } from '@varantis/sportsbook-shared/ComponentErrorBoundary';
import { formatDayMonth, formatShortTime } from '@varantis/sportsbook-shared/liveScores';
import { buildSelection } from '@varantis/sportsbook-shared/markets';
import { getTeamsFromEvent } from '@varantis/sportsbook-shared/teams';
import { removePipes, type SportEvent } from '@varantis/sportsbook-shared/api';
import { Button } from '@varantis/ui/Button';
import { Icon } from '@varantis/ui/Icon';
import { Pressable } from '@varantis/ui/Pressable';
import { MarketButton } from '@varantis/ui/sbk/MarketButton';
import { VUITheme, type ThemeKey } from '@varantis/ui/theme';
import { Body, Display, Heading } from '@varantis/ui/Typography';
import { Image } from 'expo-image';
import { useRouter } from 'expo-router';
import { useMemo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { usePriceDisplayFormatter } from '../groups/usePriceDisplayFormatter';
import { isSelectedBuilder } from '../presses';
import { BANNER_HEIGHT, useBannerWidth } from './BannerSkeleton';
import { handleCTAClick, onBannerPress, onSelectionClick, openBannerEvent, type BannerPlace } from './presses';

/**
 * An event's card gets by with the place. The session and the opt-in are there for the button of a
 * promotion.
 */
interface CardProps {
  place: BannerPlace;
  isAuthenticated: boolean;
  optIn: (campaignId: string) => void;
}

/**
 * The picture comes before the children and fills the frame absolutely, so whatever a card draws
 * lies on top of it. The width comes from a hook that is called inside the style: keep that
 * element free of conditions, or the order of hooks changes between renders.
 */
function Frame({ banner, children }: { banner: PageBanner; children: ReactNode }) {
  return (
    // Its pictures are dark in every theme.
    <VUITheme theme={vuiForceDarkTheme as ThemeKey}>
      <View
        testID={`page-banner-${banner.collectionId}`}
        className="overflow-hidden rounded-lg bg-bg-layer-one"
        style={{ width: useBannerWidth(), height: BANNER_HEIGHT }}
      >
        {banner.promoImageUrl ? (
          <Image
            source={banner.promoImageUrl}
            accessibilityLabel=""
            contentFit="cover"
            style={StyleSheet.absoluteFill}
          />
        ) : null}
        {children}
      </View>
    </VUITheme>
  );
}

/**
 * Two targets share this card: a Pressable over the whole area, and the button above it. The
 * content lies over the Pressable, so it has to let presses through with "box-none", and its text
 * with "none". The text is hidden from screen readers because the Pressable's label already says
 * the title.
 */
function PromotionCard({ place, isAuthenticated, optIn }: CardProps) {
  const { banner } = place;
  const { bannerTitle, productDescription, collectionDisplayName } = banner;
  // With || an empty title is passed over just like null: '' and "Boosts" give "Boosts".
  const title = bannerTitle || collectionDisplayName || 'Promotion';
  const hasOptedIn = banner.opt_in_status?.customer_opted_in;
  // The operator's wording counts only after joining. With ctaDisplayName "Play" the button reads
  // "Opt In" at first and "Play" afterwards. A missing status counts as not joined.
  const text = hasOptedIn ? banner.ctaDisplayName || 'Bet Now' : 'Opt In';
  return (
    <Frame banner={banner}>
      <Pressable
        role="button"
        aria-label={title}
        className="absolute inset-0 active:opacity-80"
        onPress={() => onBannerPress(place)}
      />
      <View className="flex-1 items-start justify-between p-sm" pointerEvents="box-none">
        <View className="w-[58%] gap-2xs" pointerEvents="none" aria-hidden>
          <Display size="sm-bold" color="fg-global-white" numberOfLines={2}>
            {title}
          </Display>
          <Body size="xs" color="fg-global-white" numberOfLines={2}>
            {productDescription}
          </Body>
        </View>
        {banner.bannerLayoutId === BANNER_LAYOUT.OPTIN && (
          <Button
            size="xs"
            text={text}
            leftIcon={hasOptedIn ? 'icon_ui_check' : undefined}
            accessibilityLabel={`${text}: ${title}`}
            onPress={() => handleCTAClick({ ...place, isAuthenticated, optIn })}
          />
        )}
      </View>
    </Frame>
  );
}

/**
 * An event that has started reads "Live", whatever its start time. Otherwise the day and the time
 * are joined by a comma, and a part that can't be formatted becomes an empty text, not the word
 * "undefined".
 */
const startOf = ({ startTime, started }: SportEvent) =>
  started ? 'Live' : `${formatDayMonth(startTime) ?? ''}, ${formatShortTime(startTime) ?? ''}`;

/**
 * Needs the event beside the banner, because prices and team names are built from it. Card sees to
 * that before it draws one.
 */
function EventCard({ place, event }: { place: BannerPlace; event: SportEvent }) {
  const { banner } = place;
  const { formatter, oddsFormat } = usePriceDisplayFormatter();
  const buttons = useMemo(() => {
    const { selectionMap, marketMap } = getMapsFromBanners([banner]);
    // Missing ids all share the key '', which a selection with an id of its own never looks up.
    const names: Record<string, string | undefined> = {
      [banner.selectionId ?? '']: banner.selectionDisplayName,
      [banner.selectionId1 ?? '']: banner.selectionDisplayName1,
      [banner.selectionId2 ?? '']: banner.selectionDisplayName2,
    };
    return Object.values(selectionMap).map((selection, index) => {
      const button = buildSelection(selection.id, index, { event, selectionMap, marketMap, oddsFormat });
      // The banner's own name for a selection wins. Without one, or with an empty one, the
      // selection's name is shown.
      return { button, name: removePipes(names[selection.id] || selection.name) };
    });
  }, [banner, event, oddsFormat]);
  const title = removePipes(banner.bannerTitle);
  // With both teams on the buttons, their names would only be said again.
  const what =
    buttons.length > 1 ? removePipes(event.competitionName) : getTeamsFromEvent(event).map(removePipes).join(' vs ');
  // Attached only when there is exactly one button, so the loop presses one price at most. With
  // two, a press on the picture couldn't tell which was meant.
  const pressOnlyPrice = () => {
    for (const { button } of buttons) {
      // The synced values are laid over the ones from the last render, so that the press takes the
      // current price and state. Without a sync the spread adds nothing.
      const shown = { ...button, ...button.sync?.peek() };
      // The picture has no disabled look of its own, so a price that can't be chosen is held back
      // here.
      if (!shown.isDisabled && !shown.isPlaceholder) onSelectionClick(place, shown);
    }
  };
  // The order makes the layers: picture, dark veil, the press area of a single price, and then the
  // content. The veil comes before the press area, or it would take the presses. The content's
  // containers are "box-none" so that presses beside the title and the prices reach the picture.
  return (
    <Frame banner={banner}>
      <View className="absolute inset-0 bg-black/40" />
      {buttons.length === 1 && (
        // The picture of a single selection chooses it too. The price button says the same to those who don't see it.
        <Pressable
          testID="banner-picture"
          aria-hidden
          tabIndex={-1}
          className="absolute inset-0"
          onPress={pressOnlyPrice}
        />
      )}
      <View className="flex-1 justify-between p-sm" pointerEvents="box-none">
        <View className="items-start gap-2xs" pointerEvents="box-none">
          <Display size="sm-bold" color="fg-global-white" numberOfLines={1}>
            {title}
          </Display>
          <Pressable
            role="button"
            className="max-w-full flex-row items-center gap-2xs active:opacity-60"
            hitSlop={8}
            onPress={() => openBannerEvent(place, ROUTES.EVENT.path(event.sportId ?? '', event.id))}
          >
            <Body size="xs" color="fg-global-white" numberOfLines={1} className="shrink">
              {`${what} • ${startOf(event)}`}
            </Body>
            <Icon name="icon_ui_chevron_right" size="2xs" color="fg-global-white" decorative />
          </Pressable>
        </View>
        <View className="flex-row gap-xs" pointerEvents="box-none">
          {buttons.map(({ button, name }) => (
            <View key={button.id} className="min-w-0 flex-1">
              <MarketButton
                {...button}
                sync={button.sync}
                description={name}
                spokenName={name}
                truncateDescription
                fluid
                priceDisplayFormatter={formatter}
                isSelectedBuilder={isSelectedBuilder}
                dataQa={{ marketButton: `banner-price-${button.id}` }}
                onClick={() => onSelectionClick(place, button)}
              />
            </View>
          ))}
        </View>
      </View>
    </Frame>
  );
}

/** Keeps the place of banners that turned out not to exist after the prices below had come, or can't be drawn. */
export function AllPromotions() {
  // Takes the router itself and not from a banner's place, since PageBanners draws this row
  // without any banner. Its height is that of a banner, so the swap moves nothing below.
  const router = useRouter();
  return (
    <Pressable
      role="button"
      className="mx-xs flex-row items-center justify-center gap-xs rounded-lg bg-bg-layer-one active:opacity-60"
      style={{ height: BANNER_HEIGHT }}
      onPress={() => router.navigate(ROUTES.PROMOS.path())}
    >
      <Icon name="icon_ui_promotions" size="md" color="fg-primary" decorative />
      <Heading size="md-bold" color="fg-primary" tag="span">
        View All Promotions
      </Heading>
    </Pressable>
  );
}

/**
 * A selection layout whose event is missing falls back to the promotion's card. There it gets no
 * button, as its layout isn't OPTIN, and a press on it is reported but opens no page.
 */
function Card(props: CardProps) {
  const { event, bannerLayoutId } = props.place.banner;
  const isAboutEvent = bannerLayoutId === BANNER_LAYOUT.SELECTION_1 || bannerLayoutId === BANNER_LAYOUT.SELECTION_2;
  return isAboutEvent && event ? <EventCard place={props.place} event={event} /> : <PromotionCard {...props} />;
}

/** One that can't be drawn leaves the others alone. */
export function BannerCard(props: CardProps) {
  // AllPromotions sets only its height. In the carousel the fallback needs the width of a card as
  // well, or it would not take up a banner's place.
  const width = useBannerWidth();
  return (
    <ComponentErrorBoundary
      context="PageBanner"
      resetKey={props.place.banner}
      fallback={
        <View style={{ width }}>
          <AllPromotions />
        </View>
      }
    >
      <Card {...props} />
    </ComponentErrorBoundary>
  );
}
