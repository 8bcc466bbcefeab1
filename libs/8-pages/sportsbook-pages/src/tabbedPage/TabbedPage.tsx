import { BottomSpacer } from '@varantis/sportsbook-shared';
import type { NavigationItem, NavigationItemsState } from '@varantis/sportsbook-shared/pageNavigation';
import { Button } from '@varantis/ui/Button';
import { Loading } from '@varantis/ui/Loading';
import { StatusMessage } from '@varantis/ui/StatusMessage';
import { useState, type ReactNode } from 'react';
import { Platform, View } from 'react-native';

import { CompetitionList, MarketsNotAvailable, type CompetitionListProps } from '../competitionList';
import { PageFrame } from '../competitionList/ListFrame';
import { PagePrimaryNav, PageSecondaryNav } from '../pageNav';
import { PageBoundary } from '../shell/boundedPage';
import { TabScreenContainer } from '../tabScreen';
import { PageNotice } from '@varantis/sportsbook-shared/pageNotice';

/** How the request behind a page's content stands. */
export interface PageStatus {
  hasData: boolean;
  /** The content is still that of the tab before. */
  isSwitching?: boolean;
  isError: boolean;
  refetch: () => Promise<unknown>;
}

interface TabbedPageProps {
  tabs: NavigationItemsState;
  status: PageStatus;
  /** Names the content on screen, which follows the active tab once that has loaded. A new one starts at the top. */
  contentKey: string;
  /** The second bar comes with the first response, so it has a skeleton too. */
  expectsSecondBar?: boolean;
  filter?: { items: NavigationItem[]; activeId: string | undefined; onActiveItem: (id: string) => void };
  contentHeader?: ReactNode;
  list?: Pick<
    CompetitionListProps,
    'section' | 'competitions' | 'offered' | 'pageTrackingDetails' | 'hasEventLevelCardStructure' | 'isTournament'
  >;
  /** Content of another kind than competitions, which draws its own skeleton and empty state. */
  children?: ReactNode;
  empty?: { title: string; description: string };
}

function PageBars({ tabs, status, filter, expectsSecondBar, children }: TabbedPageProps) {
  const { navItems, secondaryNavItems, secondaryTab } = tabs;
  const isFirstLoad = navItems.length === 0 && !status.hasData && !status.isError;
  // Between two primary tabs the second bar is still the old one's, and so would its data paths be.
  const isSecondBarStale = (status.isSwitching || !status.hasData) && !secondaryTab;
  if (navItems.length === 0 && !isFirstLoad) return null;
  return (
    <View className="bg-bg-default">
      <View className="min-h-11 flex-row border-b border-fg-minimal">
        <View className="min-w-0 flex-1 justify-center">
          <PagePrimaryNav
            isLoading={isFirstLoad}
            items={navItems}
            showBottomBorder={false}
            className="bg-transparent"
            activateItem={tabs.activePrimaryTabId}
            onActiveItem={tabs.onActiveItem}
          />
        </View>
        {children}
      </View>
      {!(isSecondBarStale && status.isError) && (
        <PageSecondaryNav
          isLoading={isFirstLoad && expectsSecondBar}
          items={secondaryNavItems}
          activateItem={secondaryNavItems[tabs.activeSecondaryTabIndex]?.id}
          onActiveItem={isSecondBarStale ? undefined : tabs.onActiveItemSecondary}
        />
      )}
      {filter && (
        <PageSecondaryNav
          items={filter.items}
          activateItem={filter.activeId ?? filter.items[0]?.id}
          onActiveItem={filter.onActiveItem}
        />
      )}
    </View>
  );
}

/** A browser has no pull to refresh, so it gets a button. Both show that the next tab is on its way. */
function RefreshSlot({
  isSwitching,
  refreshing,
  onRefresh,
}: Record<'isSwitching' | 'refreshing', boolean> & { onRefresh: () => void }) {
  if (Platform.OS !== 'web')
    return isSwitching ? (
      <View className="justify-center px-sm">
        <Loading size="sm" />
      </View>
    ) : null;
  return (
    <View className="justify-center pr-md pl-xs">
      <Button
        type="tertiary"
        size="xs"
        leftIcon="icon_ui_refresh"
        accessibilityLabel="Refresh"
        hitSlop={8}
        loading={isSwitching || refreshing}
        onPress={onRefresh}
      />
    </View>
  );
}

/** The bars, the states and the refresh of the sport, collection, live, boosts and quick picks pages. */
export function TabbedPage(props: TabbedPageProps) {
  const { tabs, status, contentKey, list, children, empty } = props;
  const [refreshing, setRefreshing] = useState(false);
  const onRefresh = () => {
    setRefreshing(true);
    void status.refetch().finally(() => setRefreshing(false));
  };

  const bars = (
    <PageBars {...props}>
      <RefreshSlot isSwitching={Boolean(status.isSwitching)} refreshing={refreshing} onRefresh={onRefresh} />
    </PageBars>
  );
  const contentHeader = (
    <>
      {status.isError && status.hasData && (
        <View className="px-md pt-xs">
          <StatusMessage role="alert" status="alert" text="We couldn’t refresh this page." />
        </View>
      )}
      {props.contentHeader}
    </>
  );
  const body =
    status.isError && !status.hasData ? (
      <PageNotice
        isError
        title="Something Went Wrong"
        description="We’re having trouble loading this page."
        action={{ text: 'Try Again', onPress: onRefresh }}
      />
    ) : (
      children
    );

  const shared = { contentHeader, refreshing, onRefresh };
  if (!list) {
    return (
      <PageFrame
        {...shared}
        stickyNav={bars}
        tabKey={contentKey}
        contentTestID="page-content"
        footer={<BottomSpacer />}
      >
        {body}
      </PageFrame>
    );
  }
  // Other content goes through the list too, so that the bars keep their place and their focus.
  return (
    <CompetitionList
      {...list}
      {...shared}
      competitions={body ? undefined : list.competitions}
      isLoading={!body && !status.hasData}
      emptyState={body || (empty && <MarketsNotAvailable {...empty} />)}
      stickyNavComponent={bars}
      tabId={contentKey}
      tabIndex={Math.max(tabs.activePrimaryTabIndex, 0)}
      secondaryTabIndex={tabs.activeSecondaryTabIndex}
    />
  );
}

/** A page's outer view. `pageKey` holds its ids: a page that outlived them would go on loading its old tab. */
export function TabbedScreen({ name, pageKey, children }: { name: string; pageKey?: string; children: ReactNode }) {
  return (
    <TabScreenContainer key={pageKey} testID={`${name}-screen`} bgColor="bg-bg-base">
      <PageBoundary name={`${name} screen`}>{children}</PageBoundary>
    </TabScreenContainer>
  );
}
