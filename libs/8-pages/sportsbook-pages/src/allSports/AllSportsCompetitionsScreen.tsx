import { useEffectiveJurisdiction } from '@varantis/core-jurisdiction';
import { subpageHeader, UNBRANDED_PAGE_BACKGROUND, usePageHeaderConfig } from '@varantis/global-header';
import { BottomSpacer, PageScrollView } from '@varantis/sportsbook-shared';
import { useAllSportsQuery, type SportsMenuItem } from '@varantis/sportsbook-shared/sportsMenu';
import { useLocalSearchParams } from 'expo-router';
import { PageBoundary } from '../shell/boundedPage';
import { NotFound } from '../sport/NotFound';
import { TabScreenContainer } from '../tabScreen';
import { MenuFailed } from './MenuFailed';
import { AllSportsSkeleton, MenuRow } from './MenuRow';
import { menuEntriesOf, sportPagePath } from './menuEntries';

/**
 * The first row leads to the sport's own page, and the others follow menuEntriesOf. An entry with
 * children differs only in its test id; its children are not listed here.
 */
function Rows({ sport }: { sport: SportsMenuItem }) {
  return (
    <>
      <MenuRow testID="all-sports-all-sport-row" label={`All ${sport.name}`} href={sportPagePath(sport.sportId)} />
      {menuEntriesOf(sport).map(({ id, displayName, path, children }) => (
        <MenuRow
          key={id}
          testID={children ? `all-sports-group-${id}` : `all-sports-competition-row-${id}`}
          label={displayName}
          href={path}
          regular
        />
      ))}
    </>
  );
}

function AllSportsCompetitionsScreen({ sportId }: { sportId: string | undefined }) {
  const { jurisdictionCode } = useEffectiveJurisdiction();
  const { data: sports, isLoading, isError, refetch } = useAllSportsQuery(jurisdictionCode);
  const sport = sports.find((candidate) => candidate.sportId === sportId);
  usePageHeaderConfig(subpageHeader({ title: sport?.name, background: UNBRANDED_PAGE_BACKGROUND }));

  // The order decides what wins. A sport that was found is shown even while a refetch runs or
  // after one has failed, and 'not found' remains for a list that came without this sport.
  let content = <NotFound what="Sport" isAboveMenu />;
  if (sport) content = <Rows sport={sport} />;
  else if (isLoading) content = <AllSportsSkeleton />;
  else if (isError) content = <MenuFailed onRetry={refetch} />;
  return (
    <PageBoundary name="AllSportsCompetitionsScreen">
      <TabScreenContainer bgColor="bg-bg-default">
        <PageScrollView testID="all-sports-competitions-screen" grow={false}>
          {content}
          <BottomSpacer />
        </PageScrollView>
      </TabScreenContainer>
    </PageBoundary>
  );
}

export function AllSportsCompetitionsRoute() {
  const { sportId } = useLocalSearchParams<{ sportId?: string }>();
  return <AllSportsCompetitionsScreen sportId={sportId} />;
}
