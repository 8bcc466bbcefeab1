/*
 * Draws its children in a forced dark theme over a horizontal gradient between two team colours.
 * The event's name, sport and display names are resolved to two competitors, and the first colour
 * of each one's team goes to its side. The global header's background fills a side that has no
 * colour.
 */
import { vuiForceDarkTheme } from '@varantis/core-buildtime-config';
import { getCompetitorsFromEvent, TEAM_COLOR_CENTER_FADE } from '@varantis/sportsbook-shared/teams';
import { Background } from '@varantis/ui/Background';
import { useGlobalHeaderBackground } from '@varantis/ui/GlobalHeader';
import { useTeamColors } from '@varantis/ui/sbk/Teams';
import { type ThemeKey, VUITheme } from '@varantis/ui/theme';
import type { ReactNode } from 'react';

interface TeamColorContainerEventProps {
  eventName?: string;
  sportId?: string;
  eventDisplayTeam1?: string;
  eventDisplayTeam2?: string;
  competitionType?: string;
  className?: string;
  children?: ReactNode;
}

/** A dark surface from one team's colour to the other's. A side without a colour takes the header's. */
export function TeamColorContainerEvent({
  eventName,
  sportId,
  eventDisplayTeam1: one,
  eventDisplayTeam2: other,
  competitionType,
  className = '',
  children,
}: TeamColorContainerEventProps) {
  // The display names count only as a pair. If either is missing or empty, an empty list goes in.
  const [first, second] = getCompetitorsFromEvent(
    eventName,
    sportId,
    one && other ? [one, other] : [],
    competitionType,
  );
  const header = useGlobalHeaderBackground();
  // Without a competition type there is no limit at all, rather than a list that holds undefined.
  const lookup = competitionType ? { limitTo: [competitionType] } : undefined;
  // Both lookups run even when a competitor is undefined, because hooks must be called in the same
  // order on each render.
  const [primaryColor] = useTeamColors(first?.team, lookup).colors;
  const [secondaryColor] = useTeamColors(second?.team, lookup).colors;
  return (
    <Background
      primaryColor={primaryColor ?? header.primaryColor}
      secondaryColor={secondaryColor ?? header.secondaryColor}
      gradient="horizontal"
      colorMode="both"
      colorType="dark"
      fades={TEAM_COLOR_CENTER_FADE}
      className={`w-full ${className}`}
    >
      <VUITheme theme={vuiForceDarkTheme as ThemeKey}>{children}</VUITheme>
    </Background>
  );
}
