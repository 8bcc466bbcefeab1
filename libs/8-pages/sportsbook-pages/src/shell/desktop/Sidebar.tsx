/*
 * Draws the desktop's navigation column: the live events, then an accordion for each sport with
 * its competitions as links. Path and competition id are read from the route once, at the top, and
 * handed down, and each level works out from them whether it is the current one. Only whether an
 * accordion is open is state of its own. The sports are queried by jurisdiction, with a skeleton
 * while they load and a way to retry if they fail.
 */
import { RacebookItem } from '@varantis/core-geolocation/racebookMenu';
import { useShowRacebookLinkFlag } from '@varantis/feature-flags';
import { ROUTES } from '@varantis/sportsbook-shared';
import { ComponentErrorBoundary } from '@varantis/sportsbook-shared/ComponentErrorBoundary';
import { getSportIconName } from '@varantis/sportsbook-shared/teams';
import { Icon } from '@varantis/ui/Icon';
import { Link } from '@varantis/ui/Link';
import { Pressable } from '@varantis/ui/Pressable';
import { Body } from '@varantis/ui/Typography';
import { router } from 'expo-router';
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import type { CompetitionEntry } from '../../allSports/menuEntries';
import { AllSportsSkeleton } from '../../allSports/MenuRow';
import { MenuFailed } from '../../allSports/MenuFailed';
import { useTabsRoute } from '../useTabsRoute';
import { useNavigationItems, type SportNavigationItem } from './navigationItems';

const ROW = 'vui-focus-inset min-h-12 w-full flex-row items-center gap-sm px-md';
const HAIRLINE = 'border-b border-border-subtle';

/** Where the player is. */
interface Place {
  pathname: string;
  /**
   * Null when the route names no competition. On a sport's own page its `all-` entry is then the
   * current one.
   */
  competitionId: string | null;
}

/**
 * On the live page the row is filled, so icon, text and badge all switch to colours that stand out
 * on it. A count of 0 drops the badge and keeps the link.
 */
function LiveItem({ count, isActive }: { count: number; isActive: boolean }) {
  return (
    <Link
      accessibilityLabel="Live events"
      current={isActive}
      className={`${ROW} ${HAIRLINE} ${isActive ? 'bg-bg-primary' : 'hover:bg-bg-subtle'}`}
      onPress={() => router.navigate(ROUTES.INPLAY.path())}
    >
      <Icon name="icon_ui_live" size={24} color={isActive ? 'fg-inverse' : 'highlight-accent'} decorative />
      <Body size="lg-bold" color={isActive ? 'fg-inverse' : 'fg-default'} className="flex-1">
        Live
      </Body>
      {count > 0 && (
        <View
          className={`h-[21px] min-w-[21px] items-center justify-center rounded-full px-2xs ${isActive ? 'bg-bg-layer-two' : 'bg-highlight-accent'}`}
        >
          <Body size="xs-bold" color={isActive ? 'fg-default' : 'fg-inverse'}>
            {count}
          </Body>
        </View>
      )}
      <Icon name="icon_ui_chevron_right" size={16} color={isActive ? 'fg-inverse' : 'fg-subtle'} decorative />
    </Link>
  );
}

/**
 * Draws an entry and then its children by calling itself, so any depth works. An entry with
 * children looks like a small uppercase heading but is still a link. The indent is the same at
 * each depth. An empty `children` array would also give the heading's look, so an entry without
 * children must leave it undefined.
 */
function CompetitionLink({ competition, currentId }: { competition: CompetitionEntry; currentId: string | null }) {
  const { id, displayName, path, children } = competition;
  const isCurrent = id === currentId;
  const color = children ? 'fg-moderate' : 'fg-default';
  return (
    <>
      <Link
        current={isCurrent}
        size={children ? 'xs-bold' : isCurrent ? 'sm-bold' : 'sm'}
        color={isCurrent ? 'fg-primary' : color}
        textClassName={children && 'uppercase'}
        className={`vui-focus-inset mx-xs min-h-9 rounded-md py-2xs pr-xs pl-11 ${isCurrent ? 'bg-bg-primary-minimal' : 'hover:bg-bg-subtle'}`}
        onPress={() => router.navigate(path)}
      >
        {displayName}
      </Link>
      {children?.map((child) => (
        <CompetitionLink key={child.id} competition={child} currentId={currentId} />
      ))}
    </>
  );
}

function SportAccordion({ sport, pathname, competitionId }: Place & { sport: SportNavigationItem }) {
  // Each accordion keeps this for itself, so several can be open at once. The competitions are
  // mounted only while it is open.
  const [isOpen, setIsOpen] = useState(false);
  const isOnSportPage = pathname === sport.path;
  // The added slash keeps a path such as `/a/foot` from claiming `/a/football`, while `/a/foot/12`
  // still counts as inside the sport.
  const isInSport = isOnSportPage || pathname.startsWith(`${sport.path}/`);
  // Only the sport's own page marks a competition. There a route without an id gives `all-7` for
  // sport 7, and the entry with exactly that id is marked. On a deeper page the sport keeps its
  // colour and no competition is marked.
  const currentId = isOnSportPage ? (competitionId ?? `all-${sport.sportId}`) : null;
  return (
    <View className={HAIRLINE}>
      <Pressable
        role="button"
        accessibilityLabel={sport.displayName}
        aria-expanded={isOpen}
        className={`${ROW} hover:bg-bg-subtle`}
        onPress={() => setIsOpen(!isOpen)}
      >
        <Icon
          name={getSportIconName(sport.sportId) ?? 'icon_ui_all_sports'}
          size={24}
          color={isInSport ? 'fg-primary' : 'fg-moderate'}
          decorative
        />
        <Body size="lg-bold" color={isInSport ? 'fg-primary' : 'fg-default'} className="flex-1 text-left">
          {sport.displayName}
        </Body>
        <Icon name={isOpen ? 'icon_ui_minus' : 'icon_ui_plus'} size={18} color="fg-subtle" decorative />
      </Pressable>
      {isOpen && (
        <View className="pb-xs">
          {sport.competitions.map((competition) => (
            <CompetitionLink key={competition.id} competition={competition} currentId={currentId} />
          ))}
        </View>
      )}
    </View>
  );
}

export function Sidebar({ jurisdictionCode, liveCount }: { jurisdictionCode: string; liveCount: number }) {
  // After a failed refetch `sports` may still hold the earlier list. It then stays on screen,
  // because the notice needs both an error and no data.
  const { data: sports, isLoading, isError, refetch } = useNavigationItems(jurisdictionCode);
  const { path, competitionId } = useTabsRoute();
  const showRacebook = useShowRacebookLinkFlag();
  return (
    <ComponentErrorBoundary context="Sidebar" fallback={null}>
      <ScrollView role="navigation" aria-label="Sports">
        {showRacebook && (
          <View className={HAIRLINE}>
            <RacebookItem />
          </View>
        )}
        <LiveItem count={liveCount} isActive={path === '/inplay'} />
        {isLoading && <AllSportsSkeleton />}
        {isError && !sports && <MenuFailed onRetry={refetch} />}
        {sports?.map((sport) => (
          <SportAccordion key={sport.sportId} sport={sport} pathname={path} competitionId={competitionId} />
        ))}
      </ScrollView>
    </ComponentErrorBoundary>
  );
}
