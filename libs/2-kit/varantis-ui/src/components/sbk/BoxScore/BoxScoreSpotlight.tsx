/*
 * Shows one sport-specific detail of the current match, such as the goal scorers, the power play
 * or the pitcher. A table maps each sport to the competition types it also answers to and to a
 * draw function. The exported component finds the entry and calls draw, which returns nothing when
 * the detail it needs is missing. The drawn components then read further details and the teams
 * from the context, and count on draw having checked for the main one.
 */
import type { LiveSport } from '@varantis/core-data-stream/sportsbook';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useDarkColor } from '../../../utilities/darkTokens';
import { Details } from '../../core/Details';
import { Icon } from '../../core/Icon';
import { Body } from '../../core/Typography';
import type { GoalScorers } from '../EventDetails';
import { type TeamInfo, useWithTeams } from '../Teams';
import { teamInCompetition } from './resolveLeague';
import type { BoxScoreEventDetails } from './types';
import { useBoxScoreContext } from './useBoxScore';

interface Colored {
  fgColor: string;
}

/**
 * Keeps the order of the competitors, first then second, on which the hockey arrows depend.
 */
function useTeams() {
  const { _competitorOne, _competitorTwo, competitionType } = useBoxScoreContext()._props;
  return useWithTeams(() =>
    [_competitorOne, _competitorTwo].map((side) => teamInCompetition(side?.team, competitionType)),
  );
}

/**
 * Replaces the first occurrence of each team's name with its abbreviation: for a team "Lions" with
 * "LIO", "Lions 5 on 4" becomes "LIO 5 on 4". Teams without a name are skipped, and one without an
 * abbreviation keeps its name. The replacement is a function so that a "$" in it is taken
 * literally.
 */
const shorten = (text: string, teams: (TeamInfo | null)[]) =>
  teams.reduce(
    (rest, team) => (team?.name ? rest.replace(team.name, () => team.abbreviation || team.name!) : rest),
    text,
  );

const Line = ({ children }: { children: ReactNode }) => (
  <View className="max-w-full flex-row items-center gap-xs">{children}</View>
);

const SCORERS = { fontSize: 10, lineHeight: 14 };
/** During play a goal may not push the markets below it away from a finger. */
const SCORER_LINES = { live: 2, ended: 5 };

/** One scorer per line, or one after another where the lines don't suffice. */
function listScorers(names = '', lines: number): string {
  // With a limit of 2, two names stay on their own lines, while three are joined by commas.
  // Non-breaking spaces inside each name then let the text wrap only between scorers. An empty
  // string splits into one empty entry and comes back unchanged.
  const scorers = names.split('\n');
  return scorers.length > lines ? scorers.map((each) => each.replaceAll(' ', '\u00a0')).join(', ') : names;
}

function SoccerSpotlight({ goalScorers }: Partial<Colored> & { goalScorers: GoalScorers }) {
  const color = useDarkColor('fg-moderate');
  // The same limit decides how the names are joined and where the text is cut, so the two can't
  // drift apart.
  const lines = SCORER_LINES[useBoxScoreContext()._props._isLive ? 'live' : 'ended'];
  const names = { size: 'xs', color, numberOfLines: lines, style: SCORERS } as const;
  return (
    <View className="w-full flex-row items-start gap-sm">
      <Body {...names} className="flex-1 pt-0.5 text-right">
        {listScorers(goalScorers.competitor1, lines)}
      </Body>
      <View className="pt-0.5">
        <Icon name="icon_sports_soccer" size="sm" color={color} decorative />
      </View>
      <Body {...names} className="flex-1 pt-0.5 text-left">
        {listScorers(goalScorers.competitor2, lines)}
      </Body>
    </View>
  );
}

function HockeySpotlight({ powerPlay, fgColor }: Colored & { powerPlay: string }) {
  const teams = useTeams();
  // The text is searched for each team's full name, before shortening. The first team's arrow
  // stands on the left and the second's on the right; if neither name occurs, the text stands
  // alone.
  const [isFirst, isSecond] = teams.map((team) => !!team?.name && powerPlay.includes(team.name));
  return (
    <Line>
      {isFirst && <Icon name="icon_ui_rewind" size="sm" color={fgColor} decorative />}
      <Body size="sm-bold" color={fgColor}>
        {shorten(powerPlay, teams)}
      </Body>
      {isSecond && <Icon name="icon_ui_fast_forward" size="sm" color={fgColor} decorative />}
    </Line>
  );
}

function FootballSpotlight({ fgColor }: Colored) {
  const { downAndDistance, redZone, yardLine } = useBoxScoreContext()._props._eventDetails;
  const teams = useTeams();
  const dividerColor = useDarkColor('fg-moderate');
  const place = yardLine && shorten(yardLine, teams);
  // In the red zone the place turns to the negative colour, and the words "Red Zone" stand in when
  // no yard line is known. Elsewhere a missing yard line leaves out the entry.
  const list = [
    !!downAndDistance && { tag: shorten(downAndDistance, teams), showDivider: false },
    redZone ? { tag: place || 'Red Zone', fgColor: 'status-negative' } : !!place && { tag: place },
  ];
  return <Details list={list} fgColor={fgColor} dividerColor={dividerColor} textSize="heading-sm" noPad noMinHeight />;
}

const Sentence = ({ fgColor, children }: Colored & { children?: string }) => (
  <Line>
    <Body size="xs" color={fgColor} numberOfLines={1} className="shrink">
      {children}
    </Body>
  </Line>
);

function BaseballSpotlight({ fgColor }: Colored) {
  const { currentPitcher } = useBoxScoreContext()._props._eventDetails;
  // The name goes straight into the string, so this may be drawn only when there is a pitcher, or
  // it would read "undefined".
  return <Sentence fgColor={fgColor}>{`Pitcher · ${currentPitcher}`}</Sentence>;
}

function BasketballSpotlight({ fgColor }: Colored) {
  return <Sentence fgColor={fgColor}>{useBoxScoreContext()._props._eventDetails.lastScore}</Sentence>;
}

interface Spotlight {
  /** The competition types by which the sport is known where it isn't named. */
  types: readonly string[];
  draw: (details: BoxScoreEventDetails, fgColor: string) => ReactNode;
}

/**
 * Typed as a full record, so a sport added to LiveSport fails to compile until it has an entry
 * here. Null marks a sport without a spotlight.
 */
const spotlights: Record<LiveSport, Spotlight | null> = {
  football: {
    types: ['soccer'],
    draw: ({ goalScorers }) => goalScorers && <SoccerSpotlight goalScorers={goalScorers} />,
  },
  icehockey: {
    types: ['nhl', 'collegeHockey'],
    draw: ({ powerPlay }, fgColor) => powerPlay && <HockeySpotlight powerPlay={powerPlay} fgColor={fgColor} />,
  },
  americanfootball: {
    types: ['nfl', 'collegeFootball'],
    draw: ({ downAndDistance }, fgColor) => downAndDistance && <FootballSpotlight fgColor={fgColor} />,
  },
  baseball: {
    types: ['mlb', 'collegeBaseball'],
    draw: ({ currentPitcher }, fgColor) => currentPitcher && <BaseballSpotlight fgColor={fgColor} />,
  },
  basketball: {
    types: ['nba', 'wnba', 'collegeBasketball'],
    draw: ({ lastScore }, fgColor) => lastScore && <BasketballSpotlight fgColor={fgColor} />,
  },
  tennis: null,
};

/** One line of the play, chosen by the sport. */
export function BoxScoreSpotlight() {
  const { _eventDetails, sport, competitionType = sport } = useBoxScoreContext()._props;
  const fgColor = useDarkColor('fg-default');
  // The first entry that matches by sport or by type wins, in the order of the table. A box with
  // only the competition type "nhl" finds the ice hockey entry. Without a type the sport is tried
  // in its place, so the sport "soccer" finds the football entry.
  const own = Object.entries(spotlights).find(
    ([ownSport, spotlight]) => sport === ownSport || spotlight?.types.includes(competitionType ?? ''),
  );
  // An unknown sport, a null entry and a missing detail all end as null. This also catches an
  // empty string from draw, which React Native doesn't allow outside a text element.
  return own?.[1]?.draw(_eventDetails, fgColor) || null;
}
