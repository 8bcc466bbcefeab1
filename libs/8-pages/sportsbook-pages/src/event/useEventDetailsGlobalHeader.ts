import { subpageHeader, usePageHeaderConfig } from '@varantis/global-header';
import { removePipes, type EventSummary } from '@varantis/sportsbook-shared/api';
import { buildVuiCompetitionSportIconName } from '@varantis/sportsbook-shared/liveScores';
import { useGetCompetitionScheduleQuery } from '@varantis/sportsbook-shared/pageQueries';
import { getCompetitorsFromEvent, TEAM_COLOR_CENTER_FADE } from '@varantis/sportsbook-shared/teams';
import { useGlobalHeaderBackground } from '@varantis/ui/GlobalHeader';
import { useTeamColors } from '@varantis/ui/sbk/Teams';
import { useCallback, useState } from 'react';

interface EventHeaderOptions {
  event: EventSummary | undefined;
  sportId: string;
  /** Names the event where there is no switcher to name its competition. */
  showHeader: boolean;
  /** The competition's name, where the page before knew it. */
  loadingTitle?: string;
}

/** Paints the app's header in the teams' colours; its title opens the event switcher. */
export function useEventDetailsGlobalHeader({ event, sportId, showHeader, loadingTitle }: EventHeaderOptions) {
  const [switcherOpen, setSwitcherOpen] = useState(false);
  const openSwitcher = useCallback(() => setSwitcherOpen(true), []);

  const base = useGlobalHeaderBackground();
  const { name, competitionId, competitionType, competitionName } = event ?? {};
  const [first, second] = getCompetitorsFromEvent(name, event?.sportId, event?.eventDisplay?.teams, competitionType);
  const lookup = competitionType ? { limitTo: [competitionType] } : undefined;
  const [firstColor] = useTeamColors(first?.team, lookup).colors;
  const [secondColor] = useTeamColors(second?.team, lookup).colors;

  const schedule = useGetCompetitionScheduleQuery({ sportId: event?.sportId, competitionId });
  const hasSwitcher = Boolean(event) && (schedule.data?.length ?? 0) > 1;
  // Most events have a switcher: their own name would only flash up while the schedule loads.
  const title = hasSwitcher || schedule.isLoading ? competitionName : showHeader ? name : undefined;

  usePageHeaderConfig(
    subpageHeader({
      title: removePipes(event ? title : loadingTitle) || undefined,
      titleIcon: (event && buildVuiCompetitionSportIconName(sportId, competitionName ?? '')) || undefined,
      showTitleDropdown: hasSwitcher,
      onTitlePress: hasSwitcher ? openSwitcher : undefined,
      background: {
        primaryColor: firstColor ?? base.primaryColor,
        secondaryColor: secondColor ?? base.secondaryColor,
        gradient: 'horizontal',
        colorMode: 'both',
        colorType: 'dark',
        fades: TEAM_COLOR_CENTER_FADE,
      },
    }),
  );
  return { switcherOpen, setSwitcherOpen };
}
