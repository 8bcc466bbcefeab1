/*
 * Puts together the promotions and rewards pages, and decides which casino parts the index gets. A
 * build constant picks one of two index layouts, and two runtime flags fill its slots. Casino
 * components come through dynamic imports in fetchedOnUse wrappers, which the pages use like
 * ordinary components. The promo wrappers share one loader, so they ask for the same module.
 */
import { DominaraBuilderEntryTileFeature } from '@varantis/casino-dominara-builder/tile';
import { PlayGate } from '@varantis/casino-ui/playGate';
import { isCasinoOnly } from '@varantis/core-buildtime-config';
import { useCasinoFlag, useDominaraBuilderFlag } from '@varantis/feature-flags';
import { CasinoForYou, ForYou } from '@varantis/reward-center/forYou';
import { PromotionsView } from '@varantis/reward-center/promotions';
import { fetchedOnUse } from '@varantis/platform';

// Most states have no casino: its part of these pages is fetched where there is one.
const casinoPromos = () => import('@varantis/reward-center/casinoPromos');

/**
 * Title and navigation live in the same fetched module as the carousel, so they are bound in here:
 * a static import of them would pull that module into the main bundle.
 */
const CasinoPromosCarousel = fetchedOnUse(async () => {
  const { CasinoPromosCarouselFeature, CASINO_PROMOS_NAVIGATION, CASINO_PROMOS_TITLE } = await casinoPromos();
  return () => <CasinoPromosCarouselFeature title={CASINO_PROMOS_TITLE} navigation={CASINO_PROMOS_NAVIGATION} />;
});

const CasinoPromosList = fetchedOnUse(async () => {
  const { CasinoPromosListFeature, CASINO_PROMOS_NAVIGATION, CASINO_PROMOS_TITLE } = await casinoPromos();
  return () => <CasinoPromosListFeature title={CASINO_PROMOS_TITLE} navigation={CASINO_PROMOS_NAVIGATION} />;
});

const LeaderboardsCarousel = fetchedOnUse(
  async () => (await import('@varantis/casino-leaderboards/app')).LeaderboardsCarousel,
);

/** What there is to see follows from what is offered here. */
export function PromosIndex() {
  // Both layouts need both flags, so they are read above the branch. A flag that is false passes
  // false as the slot, and no element is created for it.
  const hasCasino = useCasinoFlag();
  const hasTierGame = useDominaraBuilderFlag();
  if (isCasinoOnly) {
    return (
      <CasinoForYou
        dominaraBuilderTile={hasTierGame && <DominaraBuilderEntryTileFeature />}
        promosCarousel={hasCasino && <CasinoPromosCarousel />}
        casinoHeader
      />
    );
  }
  return (
    <ForYou
      dominaraBuilderTile={hasTierGame && <DominaraBuilderEntryTileFeature />}
      casinoPromosCarousel={hasCasino && <CasinoPromosCarousel />}
      leaderboardsCarousel={hasCasino && <LeaderboardsCarousel />}
    />
  );
}

export const PromotionsTab = () => (
  <PlayGate>
    <PromotionsView casinoPromosContent={<CasinoPromosList />} />
  </PlayGate>
);

/**
 * Made once at module level and shared by the two pages below, which differ only in isStatic.
 */
const CasinoPromoScreen = fetchedOnUse(async () => (await casinoPromos()).CasinoPromoScreen);

export const CasinoPromoPage = () => <CasinoPromoScreen />;
export const CasinoBannerPage = () => <CasinoPromoScreen isStatic />;
