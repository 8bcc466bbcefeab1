/*
 * Configures the app's header from the page's name and icon and keeps the switcher's open state.
 * The title's press sets that state, and the page receives it with its setter to drive the
 * switcher.
 */
import { subpageHeader, usePageHeaderConfig } from '@varantis/global-header';
import { TEAM_COLOR_CENTER_FADE } from '@varantis/sportsbook-shared/teams';
import { useGlobalHeaderBackground } from '@varantis/ui/GlobalHeader';
import { getCompetitionInfo, useWithTeams } from '@varantis/ui/sbk/Teams';
import { useCallback, useState } from 'react';

interface SportHeaderOptions {
  displayName: string;
  iconName: string;
  switcherCompetitionsLength: number;
}

/** Paints the app's header in the competition's colours; its title opens the competition switcher. */
export function useSportGlobalHeader({ displayName, iconName, switcherCompetitionsLength }: SportHeaderOptions) {
  const [switcherOpen, setSwitcherOpen] = useState(false);
  const openSwitcher = useCallback(() => setSwitcherOpen(true), []);
  const base = useGlobalHeaderBackground();
  // The lookup takes the name in lower case. Where it finds no colours, each one falls back by
  // itself to the header's base below.
  const colors = useWithTeams(() => getCompetitionInfo(displayName.toLowerCase())?.metadata?.colors);
  // With a single competition there is nothing to switch to, so the title gets neither arrow nor
  // press handler.
  const hasSwitcher = switcherCompetitionsLength > 1;

  usePageHeaderConfig(
    subpageHeader({
      title: displayName || undefined,
      titleIcon: iconName || undefined,
      showTitleDropdown: hasSwitcher,
      onTitlePress: hasSwitcher ? openSwitcher : undefined,
      background: {
        primaryColor: colors?.primary?.value ?? base.primaryColor,
        secondaryColor: colors?.secondary?.value ?? base.secondaryColor,
        gradient: 'horizontal',
        colorType: 'dark',
        fades: TEAM_COLOR_CENTER_FADE,
      },
    }),
  );
  return { switcherOpen, setSwitcherOpen };
}
