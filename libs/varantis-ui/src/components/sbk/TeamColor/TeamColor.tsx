/*
 * Turns one or two teams into the colour pair of a Background. `useTeamColor` looks the teams up,
 * fills gaps from the competition and hands the neutral colour along as the last fallback;
 * `TeamColor` draws the result, within a theme of its own if one is given.
 */
import { memo } from 'react';
import type { ThemeKey } from '../../../theme/themeKeys';
import { VUITheme } from '../../../theme/VUITheme';
import { Background, type BackgroundProps } from '../../core/Background/Background';
import { findTeamInfo, getCompetitionInfo, type TeamInfo, useWithTeams } from '../Teams';

export interface TeamColorProps extends Omit<BackgroundProps, 'primaryColor' | 'secondaryColor' | 'className'> {
  team?: string | TeamInfo;
  team1?: string | TeamInfo;
  team2?: string | TeamInfo;
  competitionType?: string;
  /** Its colours stand in for those of a team that is not given or not known. */
  competition?: string;
  /** Which of its two colours each team contributes. */
  teamColorVariant?: 'primary' | 'secondary';
  theme?: ThemeKey;
  wrapperClasses?: string;
}

const NEUTRAL = '#46535F';

export function useTeamColor(props: TeamColorProps): { _props: BackgroundProps } {
  const { team, team1, team2, competitionType, competition, teamColorVariant = 'primary', ...others } = props;
  const { theme, wrapperClasses, fallbackPrimaryColor = NEUTRAL, gradient = 'horizontal', ...rest } = others;
  const [primaryColor, secondaryColor] = useWithTeams(() => {
    const colorOf = (side: TeamColorProps['team'], variant: 'primary' | 'secondary') =>
      findTeamInfo(side, competitionType)?.metadata?.colors?.[variant]?.value;
    const own = getCompetitionInfo(competition)?.metadata?.colors;
    // `team` wins over `team1` and `team2` and fills both places: with the variant 'secondary' its
    // secondary colour comes first and its primary second. Two teams each give the same variant.
    const [first, second] = team
      ? [colorOf(team, teamColorVariant), colorOf(team, teamColorVariant === 'primary' ? 'secondary' : 'primary')]
      : [colorOf(team1, teamColorVariant), colorOf(team2, teamColorVariant)];
    // Each place falls back by itself: if only `team1` is known, its colour stays first and the
    // competition's secondary colour comes second.
    return [first || own?.primary?.value, second || own?.secondary?.value];
  });
  // What stands before `...rest` is a default that callers may override; what stands after it is
  // settled here.
  return {
    _props: {
      colorMode: gradient === 'none' ? 'primary' : 'both',
      fallbackSecondaryColor: fallbackPrimaryColor,
      ...rest,
      primaryColor,
      secondaryColor,
      fallbackPrimaryColor,
      gradient,
      className: wrapperClasses,
    },
  };
}

/** A surface in a team's colours, or running from one team's colour to the other's. */
export const TeamColor = memo((props: TeamColorProps) => {
  const surface = <Background {...useTeamColor(props)._props} />;
  return props.theme ? <VUITheme theme={props.theme}>{surface}</VUITheme> : surface;
});
TeamColor.displayName = 'TeamColor';
