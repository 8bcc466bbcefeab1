import type { ReactNode } from 'react';
import { View } from 'react-native';
import { cx } from '../../../styling/cx';
import { VUITheme } from '../../../theme/VUITheme';
import type { BackgroundFadeProps, BackgroundPatternProps } from '../../core/Background';
import { TeamColor } from '../TeamColor';
import { resolveLeagueForTeamLookup } from './resolveLeague';
import { useBoxScoreContext } from './useBoxScore';

export interface LayoutProps {
  fades?: BackgroundFadeProps[];
  patterns?: BackgroundPatternProps[];
  /** The least height: after a match a long list of scorers makes the box grow and is not cut off. */
  height?: number;
  className?: string;
}

/** What a layout lies on: the teams' colours, the caller's colour or the page. */
export function Surface({ fades, patterns, height, className, children }: LayoutProps & { children: ReactNode }) {
  const box = useBoxScoreContext()._props;
  const { sport, competitionType, _competition: competition } = box;
  const minHeight = height ?? box._minHeight;
  // Pages of a pager grow to the height of the taller one.
  const classes = cx('grow', className);
  const colorsOf = resolveLeagueForTeamLookup({ sport, competitionType, competition })
    ? { team1: box._competitorOne?.team, team2: box._competitorTwo?.team }
    : { team1: '', team2: '', competition: competitionType ?? competition };

  return (
    <VUITheme theme={box._scopedTheme}>
      {box._hasTeamColors ? (
        <TeamColor
          {...colorsOf}
          competitionType={competitionType}
          teamColorVariant={box.teamColorVariant}
          colorType="dark"
          theme={box._scopedTheme}
          wrapperClasses={classes}
          fades={fades}
          patterns={patterns}
          style={{ minHeight }}
        >
          {children}
        </TeamColor>
      ) : (
        <View className={classes} style={[{ minHeight }, !!box._background && { backgroundColor: box._background }]}>
          {children}
        </View>
      )}
    </VUITheme>
  );
}
