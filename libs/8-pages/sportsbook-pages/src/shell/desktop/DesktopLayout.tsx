import { PageTitleBand } from '@varantis/global-header';
import { PageFooterContext, ROUTES, useIsDesktopWeb } from '@varantis/sportsbook-shared';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { fetchedOnUse } from '@varantis/platform';
import { useLeagueLayers } from '../header/useLeagueLayers';
import { CONTENT_ID } from '../skipTargets';
import type { SportsbookLayout } from '../useSportsbookLayout';
import { useTabsRoute } from '../useTabsRoute';

// Only a desktop fetches these. Their columns stand from the first paint, so nothing moves when they come.
const views = () => import('./views');
const Sidebar = fetchedOnUse(async () => (await views()).Sidebar);
const BetslipPanel = fetchedOnUse(async () => (await views()).BetslipPanel);
const SiteFooter = fetchedOnUse(async () => (await views()).SiteFooter);

const footer = <SiteFooter />;

const CARD = 'overflow-hidden border border-border-moderate bg-bg-default';

interface DesktopLayoutProps {
  /** What the side bar shows. */
  layout?: Pick<SportsbookLayout, 'jurisdictionCode' | 'liveCount'>;
  /** The betslip's panel goes with it: there is nothing to bet on. */
  hideSidebar: boolean;
  hideFooter: boolean;
  children: ReactNode;
}

/** Side bar, content column and betslip. In a narrow window it only passes its child on, without mounting it anew. */
export function DesktopLayout({ layout, hideSidebar, hideFooter, children }: DesktopLayoutProps) {
  const isDesktop = useIsDesktopWeb();
  const layers = useLeagueLayers();
  // A leaderboard paints the whole width by itself.
  const { isLeaderboard: passthrough, path } = useTabsRoute();
  const isFramed = isDesktop && !passthrough;
  const hasSides = isFramed && !hideSidebar;
  // The page "All Sports" is the same list.
  const hasSidebar = hasSides && path !== ROUTES.ALL_SPORTS.path();
  const widest = hideSidebar ? 'max-w-[1248px]' : 'max-w-[1568px]';
  return (
    <View className={isFramed ? `w-full flex-1 flex-row gap-md self-center px-md pt-md ${widest}` : 'flex-1'}>
      {hasSidebar && layout && (
        <View testID="sidebar" className={`mb-md w-[clamp(216px,18vw,264px)] rounded-lg ${CARD}`}>
          <Sidebar jurisdictionCode={layout.jurisdictionCode} liveCount={layout.liveCount ?? 0} />
        </View>
      )}
      <View
        id={CONTENT_ID}
        role="main"
        className={isFramed ? `min-w-0 flex-1 rounded-t-lg border-b-0 ${CARD}` : 'flex-1'}
      >
        {isDesktop && <PageTitleBand layers={layers} path={path} />}
        <PageFooterContext value={hideFooter || passthrough ? null : footer}>{children}</PageFooterContext>
      </View>
      {hasSides && (
        <View testID="betslip-column" className="mb-md w-[clamp(280px,24vw,360px)]">
          <BetslipPanel />
        </View>
      )}
    </View>
  );
}
