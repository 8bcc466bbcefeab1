/*
 * Lays out the shop's first page from the landing store: a spinner while it loads, nothing after a
 * failure, otherwise the sections over an optional background picture. It fetches nothing and
 * takes no props; the landing machine fills the store and answers the messages that the sections
 * emit. The betting card is left out of casino-only builds.
 */
import { isCasinoOnly } from '@varantis/core-buildtime-config';
import { messageBus } from '@varantis/core-data-stream';
import { BottomSpacer, PageScrollView } from '@varantis/sportsbook-shared';
import { useValue } from '@varantis/state';
import { Link } from '@varantis/ui/Link';
import { Loading } from '@varantis/ui/Loading';
import { StyleSheet, View } from 'react-native';

import { Picture } from '../shared/Picture';
import { shopLandingMoreVarantisSelected } from '../topics';
import { landing$ } from './landingStore';
import { ShopBetNowCard } from './ShopBetNowCard';
import { ShopCategoryTiles } from './ShopCategoryTiles';
import { ShopFeaturedBonusSection } from './ShopFeaturedBonuses';
import { ShopIntroModal } from './ShopIntroModal';

/** Behind a shop without a picture of its own: the texts are light. */
const NIGHT = '#150F3A';

/** What reward credits buy. After a failure it is empty: its host then shows the loyalty page without a shop. */
export function ShopLandingPage() {
  // Loading is tested first, as the page is still null then and the check below would show nothing
  // instead of the spinner. It stays true through the pauses between tries, so the spinner doesn't
  // flicker.
  const { isLoading, isError, page } = useValue(landing$);
  if (isLoading) {
    return (
      <View className="min-h-64 flex-1 items-center justify-center">
        <Loading size="lg" />
      </View>
    );
  }
  // Both checks are needed: a failed reload sets isError but leaves an earlier page in the store,
  // which would otherwise be shown for the wrong visitor.
  if (isError || !page) return null;
  return (
    <View className="flex-1" style={{ backgroundColor: NIGHT }} testID="shop-landing">
      {!!page.backgroundImageUrl && (
        <Picture uri={page.backgroundImageUrl} style={[StyleSheet.absoluteFill, { pointerEvents: 'none' }]} />
      )}
      <PageScrollView showsVerticalScrollIndicator={false}>
        <View className="w-full max-w-2xl gap-lg self-center p-md">
          {!!page.logoImageUrl && (
            <Picture
              uri={page.logoImageUrl}
              label="Shop logo"
              fit="contain"
              className="self-center"
              style={{ width: 200, height: 70 }}
            />
          )}
          {!isCasinoOnly && <ShopBetNowCard />}
          <ShopCategoryTiles />
          <ShopFeaturedBonusSection />
          <Link
            className="self-center"
            size="md-bold"
            color="fg-global-white"
            onPress={() => messageBus.emit(shopLandingMoreVarantisSelected, {})}
          >
            More from Varantis Rewards
          </Link>
        </View>
        <BottomSpacer />
      </PageScrollView>
      <ShopIntroModal />
    </View>
  );
}
