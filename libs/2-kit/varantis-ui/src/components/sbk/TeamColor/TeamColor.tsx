import { memo } from 'react';
import { getLuminance, parseColor } from '../../../theme/colorMath';
import type { ThemeKey } from '../../../theme/themeKeys';
import { VUITheme } from '../../../theme/VUITheme';
import { Background, type BackgroundProps } from '../../core/Background/Background';
import { findTeamInfo, getCompetitionInfo, type TeamInfo, useWithTeams } from '../Teams';

interface TeamColorProps extends Omit<BackgroundProps, 'primaryColor' | 'secondaryColor' | 'className'> {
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

function isNearWhite(color: string): boolean {
  const rgba = parseColor(color);
  return !!rgba && getLuminance(rgba) > 0.8;
}

function useTeamColor(props: TeamColorProps): { _props: BackgroundProps } {
  const { team, team1, team2, competitionType, competition, teamColorVariant = 'primary', ...others } = props;
  const { theme, wrapperClasses, fallbackPrimaryColor = NEUTRAL, gradient = 'horizontal', ...rest } = others;
  const [primaryColor, secondaryColor] = useWithTeams(() => {
    const colorOf = (side: TeamColorProps['team'], variant: 'primary' | 'secondary') =>
      findTeamInfo(side, competitionType)?.metadata?.colors?.[variant]?.value;
    // Many clubs' second colour is white, which darkens to a grey that names no team and carries text badly.
    const sideColor = (side: TeamColorProps['team']) => {
      const color = colorOf(side, teamColorVariant);
      return color && isNearWhite(color)
        ? colorOf(side, teamColorVariant === 'primary' ? 'secondary' : 'primary')
        : color;
    };
    const own = getCompetitionInfo(competition)?.metadata?.colors;
    const [first, second] = team
      ? [colorOf(team, teamColorVariant), colorOf(team, teamColorVariant === 'primary' ? 'secondary' : 'primary')]
      : [sideColor(team1), sideColor(team2)];
    return [first || own?.primary?.value, second || own?.secondary?.value];
  });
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
