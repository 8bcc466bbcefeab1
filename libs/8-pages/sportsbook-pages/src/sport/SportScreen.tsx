/*
 * Draws the page of a sport, of one of its competitions or of a collection from the menu, all
 * through the same component. The route components turn address parameters into plain ids, the
 * data hook turns those into tabs, status and lists, and the page hands them to the tabbed layout.
 * The header's hook owns whether the competition switcher is open: a press on the title sets it,
 * and the switcher at the end of the page reads and clears it.
 */
import { QuickPickSection } from '@varantis/sportsbook-shared/tracking';
import { useLocalSearchParams } from 'expo-router';

import { BannerSlot } from '../banners/BannerSlot';
import { useReferralInvite } from '../banners/useReferralInvite';
import { SearchTrigger } from '../searchTrigger';
import { QuickPickGrid, TabbedPage, TabbedScreen } from '../tabbedPage';
import { CompetitionSwitcher } from './CompetitionSwitcher';
import { NotFound } from './NotFound';
import { TournamentTracker } from './TournamentTracker';
import { useSportGlobalHeader } from './useSportGlobalHeader';
import { useSportScreenData, type SportPageIds } from './useSportScreenData';

/**
 * The hooks run before the early return for a missing page, because React needs the same hooks in
 * the same order on each render.
 */
function SportPage(ids: SportPageIds) {
  const { sportId, competitionId, collectionName } = ids;
  const page = useSportScreenData(ids);
  useReferralInvite();
  const { displayName, iconName, section, pageTrackingDetails, tournament, showsQuickPicks, isNotFound } = page;
  // A collection passes a length of 0, which keeps its title from opening the switcher. The icon
  // is held back until there is a name to go with it.
  const { switcherOpen, setSwitcherOpen } = useSportGlobalHeader({
    displayName,
    iconName: displayName && iconName,
    switcherCompetitionsLength: collectionName === undefined ? page.switcherCompetitions.length : 0,
  });
  if (isNotFound) {
    // A competition is tested first, then a collection. Only the collection's page lies above the
    // menu, so only its button goes back to the menu that is already there.
    const what = competitionId ? 'Competition' : collectionName ? 'Collection' : 'Sport';
    return <NotFound what={what} isAboveMenu={what === 'Collection'} />;
  }

  // A collection's search is labelled with its sport, since the id given beside it is the sport's
  // too.
  const searchName = collectionName ? page.sport?.name : displayName;
  const filter = {
    items: page.filterNavItems,
    activeId: page.activeFilterTabName,
    onActiveItem: page.onActiveItemFilter,
  };
  return (
    <>
      <TabbedPage
        tabs={page.tabs}
        status={page.status}
        contentKey={page.contentKey}
        expectsSecondBar
        filter={showsQuickPicks ? undefined : filter}
        contentHeader={
          <>
            <SearchTrigger
              className="mx-xs mt-xs"
              section={tournament ? 'tournament' : section}
              context={{ type: section, id: competitionId ?? sportId, displayName: searchName ?? '' }}
            />
            {collectionName === undefined && (
              <BannerSlot
                page={section}
                screen={competitionId ? 'Competition' : 'Sport'}
                section={section}
                sport={sportId}
                competitionId={competitionId}
                isPageDrawn={page.status.hasData}
              />
            )}
            {tournament && <TournamentTracker competition={tournament} />}
          </>
        }
        list={{
          section,
          competitions: page.filteredCompetitions,
          offered: page.competitions,
          pageTrackingDetails,
          hasEventLevelCardStructure: Boolean(competitionId),
          isTournament: Boolean(tournament),
        }}
      >
        {showsQuickPicks && (
          <QuickPickGrid
            quickPicks={page.quickPicks}
            context={QuickPickSection.TAB}
            pageTrackingDetails={pageTrackingDetails}
          />
        )}
      </TabbedPage>
      {page.sport && (
        <CompetitionSwitcher
          sport={page.sport}
          competitionId={competitionId}
          open={switcherOpen}
          onOpenChange={setSwitcherOpen}
        />
      )}
    </>
  );
}

/** A parameter that an address repeats arrives as a list. */
const single = (parameter: string | string[] | undefined) => (Array.isArray(parameter) ? parameter[0] : parameter);

/** A whole sport or, with the query parameter `competitionId`, one of its competitions. */
function SportScreen({ sport }: { sport: string }) {
  // An empty `competitionId=` in the address counts as none, so it opens the whole sport.
  const competitionId = single(useLocalSearchParams().competitionId) || undefined;
  // The key tells one sport or competition from another: competition 7 of golf gives `golf/7`, the
  // whole sport `golf/undefined`.
  return (
    <TabbedScreen name="sport" pageKey={`${sport}/${competitionId}`}>
      <SportPage sportId={sport} competitionId={competitionId} />
    </TabbedScreen>
  );
}

export const SportRoute = () => <SportScreen sport={single(useLocalSearchParams().sportId) ?? ''} />;

function AllSportsCollectionScreen({ sportId, collectionName }: { sportId: string; collectionName: string }) {
  return (
    <TabbedScreen name="collection" pageKey={`${sportId}/${collectionName}`}>
      <SportPage sportId={sportId} collectionName={collectionName} />
    </TabbedScreen>
  );
}

export function AllSportsCollectionRoute() {
  const { sportId, collectionName } = useLocalSearchParams();
  return <AllSportsCollectionScreen sportId={single(sportId) ?? ''} collectionName={single(collectionName) ?? ''} />;
}
