/*
 * Draws the page that leads to each sport: a search trigger, then an optional Racebook row, a Live
 * row and the sports themselves. Menu takes the sports, the live count and the loading state from
 * one query for the player's jurisdiction. Most rows are links, but Racebook goes through a launch
 * hook that can ask for confirmation first. The screen around them tracks the page view and picks
 * the header by how the page was reached.
 */
import { RacebookLeaveModal, useRacebookLaunch } from '@varantis/core-geolocation/racebookMenu';
import { useEffectiveJurisdiction } from '@varantis/core-jurisdiction';
import { useShowRacebookLinkFlag } from '@varantis/feature-flags';
import { subpageHeader, tabRootHeader, UNBRANDED_PAGE_BACKGROUND, usePageHeaderConfig } from '@varantis/global-header';
import { BottomSpacer, PageScrollView, ROUTES } from '@varantis/sportsbook-shared';
import { useAllSportsQuery, type SportsMenuItem } from '@varantis/sportsbook-shared/sportsMenu';
import { getSportIconName } from '@varantis/sportsbook-shared/teams';
import { useFSPageTracking } from '@varantis/sportsbook-shared/tracking';
import { Badge } from '@varantis/ui/Badge';
import { Icon } from '@varantis/ui/Icon';
import { ListRow } from '@varantis/ui/ListRow';
import { useNavigationState, useRoute } from 'expo-router/react-navigation';
import { View } from 'react-native';
import { SearchTrigger } from '../searchTrigger';
import { PageBoundary } from '../shell/boundedPage';
import { TabScreenContainer } from '../tabScreen';
import { MenuFailed } from './MenuFailed';
import { AllSportsSkeleton, CHEVRON, MENU_ROW, MenuRow } from './MenuRow';

/**
 * Kept outside the component so that the tracking hook gets the same object on every render.
 */
const PAGE_VIEW = { pageName: 'all_sports', properties: {} };
const HEADER = {
  title: ROUTES.ALL_SPORTS.title,
  titleIcon: 'icon_ui_magnifier',
  background: UNBRANDED_PAGE_BACKGROUND,
};

/**
 * The launch hook owns the question as well: the modal is rendered along with the row, and
 * confirmVisible alone opens and closes it. The icon tells beforehand whether the launch is
 * internal.
 */
function RacebookMenuItem() {
  const { internal, launch, confirmVisible, confirm, dismiss } = useRacebookLaunch();
  return (
    <>
      <ListRow
        testID="all-sports-racebook"
        label="Racebook"
        leading={<Icon name="brand_varantis_racebook_horse_color_onLight" size={24} color="fg-primary" decorative />}
        icon={internal ? CHEVRON : { name: 'icon_ui_launch', size: 10, color: 'fg-moderate' }}
        className={MENU_ROW}
        onPress={launch}
      />
      <RacebookLeaveModal visible={confirmVisible} onConfirm={confirm} onDismiss={dismiss} />
    </>
  );
}

/**
 * A count of 0 leaves the badge out instead of showing '0'.
 */
function LiveMenuItem({ count }: { count: number }) {
  return (
    <MenuRow
      testID="all-sports-live"
      label="Live"
      href={ROUTES.INPLAY.path()}
      leading={<Icon name="icon_ui_live" size={24} color="highlight-accent" decorative />}
      trailing={count > 0 && <Badge type="strong" shape="round" status="accent" text={String(count)} />}
    />
  );
}

/**
 * The id becomes part of a path and is therefore encoded: 'a/b' turns into 'a%2Fb' and stays one
 * segment. A sport without an id gets a row without a link.
 */
function AllSportsRow({ sport: { sportId, name } }: { sport: SportsMenuItem }) {
  return (
    <MenuRow
      testID={`all-sports-row-${sportId}`}
      label={name}
      href={sportId ? ROUTES.ALL_SPORTS_COMPETITIONS.path(encodeURIComponent(sportId)) : undefined}
      leading={
        <Icon name={getSportIconName(sportId) ?? 'icon_ui_all_sports'} size={24} color="fg-moderate" decorative />
      }
    />
  );
}

function Menu() {
  const { jurisdictionCode } = useEffectiveJurisdiction();
  const { data: sports, isLoading, isError, refetch, liveCount } = useAllSportsQuery(jurisdictionCode);
  const showRacebook = useShowRacebookLinkFlag();
  if (isLoading) return <AllSportsSkeleton />;
  // An error alone does not take the menu away: sports from an earlier load stay in view, and the
  // retry notice appears only when there are none.
  if (isError && sports.length === 0) return <MenuFailed onRetry={refetch} />;
  return (
    <>
      {showRacebook && <RacebookMenuItem />}
      <LiveMenuItem count={liveCount} />
      <View testID="all-sports-list">
        {sports.map((sport) => (
          <AllSportsRow key={sport.sportId} sport={sport} />
        ))}
      </View>
    </>
  );
}

export function AllSportsScreen() {
  useFSPageTracking(PAGE_VIEW);
  // Not `canGoBack`: the tab navigator can always go back, to Home.
  const { key } = useRoute();
  // Compares this screen with the bottom of its stack. When it is the first route the keys match
  // and it gets the tab's root header; with another route below it they differ and it gets a
  // subpage header. The selector returns a boolean, so other changes in the stack do not render
  // the screen again.
  const isPushed = useNavigationState((stack) => stack.routes[0]?.key !== key);
  usePageHeaderConfig(isPushed ? subpageHeader(HEADER) : tabRootHeader(HEADER));
  return (
    <PageBoundary name="AllSportsScreen">
      <TabScreenContainer testID="all-sports-screen" bgColor="bg-bg-default">
        <PageScrollView grow={false}>
          <SearchTrigger section="all_sports" className="px-md pt-sm pb-2xs" />
          <Menu />
          <BottomSpacer />
        </PageScrollView>
      </TabScreenContainer>
    </PageBoundary>
  );
}
