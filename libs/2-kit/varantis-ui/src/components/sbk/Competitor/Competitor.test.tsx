/*
 * Renders `Competitor` against a small teams map and checks what it shows, speaks and reports. The
 * map is set again before each test, so a test may replace it without touching the next. The last
 * test pushes a value through an observable after rendering.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { observable } from '@varantis/state';
import { setTeamsMap } from '../../../setup/dataMaps';
import { indexTeams } from '../Teams/teamRecords';
import { Competitor } from '.';
import type { CompetitorProps } from './types';

/**
 * The short name joins abbreviation and nickname, as in "RNO Silverstars", so the tables can tell
 * it from the full name and the bare abbreviation.
 */
const team = (city: string, nickName: string, abbreviation: string) => ({
  name: `${city} ${nickName}`,
  shortName: `${abbreviation} ${nickName}`,
  city,
  nickName,
  abbreviation,
});

const teams = {
  version: 1,
  data: {
    mlb: indexTeams('mlb', [team('Reno', 'Silverstars', 'RNO'), team('Charleston', 'Steelhammers', 'CHA')]),
    college: indexTeams('college', [team('Lakeshore', 'Mariners', 'LKS')]),
    soccer: indexTeams('soccer', [{ name: 'Ashworth United', shortName: 'Ashworth', abbreviation: 'ASH' }]),
  },
};

const RENO = 'Reno Silverstars';

beforeEach(() => setTeamsMap(teams));

// A given display name beats a forced form. The "(W)" is not in the club's record, yet it is kept
// behind the short name. The soccer club has no city, so forcing that form falls back to the full
// name.
test.each<[CompetitorProps, string]>([
  [{ team: RENO }, RENO],
  [{ team: RENO, force: 'shortname' }, 'RNO Silverstars'],
  [{ team: RENO, force: 'shortname', displayName: 'Owen Voss' }, 'Owen Voss'],
  [{ team: 'Lakeshore Mariners' }, 'Lakeshore'],
  [{ team: 'Ashworth United (W)' }, 'Ashworth (W)'],
  [{ team: 'Ashworth United', force: 'city' }, 'Ashworth United'],
  [{ team: 'Riverside', force: 'shortname' }, 'Riverside'],
  [{ displayName: ['Voss', 'Keane'], variant: 'vertical' }, 'Voss / Keane'],
  [{ team: RENO, simple: true }, 'RNO'],
  [{ team: 'Riverside', simple: true }, 'Riverside'],
])('%j reads "%s"', (props, name) => {
  render(<Competitor {...props} />);
  expect(screen.getByText(name)).toBeTruthy();
});

test.each([
  [200, undefined, RENO],
  [105, undefined, 'RNO Silverstars'],
  [60, undefined, 'RNO'],
  // The other side's name is the longer one, and the two are shortened alike.
  [105, 'Charleston Steelhammers', 'RNO'],
])('a live row of %i points, against %s, shows "%s"', (width, opponent, name) => {
  render(<Competitor team={RENO} opponent={opponent} competitionType="mlb" lineClamp={2} score={3} iconSize={24} />);
  // The test renderer does no layout, so the width is delivered by hand. Until it arrives the full
  // name stands, which is why the text can be found by it.
  fireEvent(screen.getByText(RENO), 'layout', { nativeEvent: { layout: { width } } });
  expect(screen.getByText(name)).toBeTruthy();
});

// "empty" is spoken as no score yet, while 0 is spoken as a score. In the last row the skeleton
// wins over `simple`.
test.each<[CompetitorProps, string]>([
  [
    { team: RENO, rank: '3', description: 'Home', possession: true, score: 0 },
    `#3 Ranked ${RENO}, Home, has possession, score of 0 runs`,
  ],
  [{ team: 'Elias Voss', score: { set: 1, game: 4, points: 40 } }, 'Elias Voss, set 1, game 4, points 40'],
  [{ team: RENO, score: 'empty' }, `${RENO}, no score yet`],
  [{ team: RENO, displayName: 'Owen Voss' }, 'Owen Voss'],
  [{ team: RENO, skeleton: true, simple: true }, 'Loading competitor'],
])('%j is spoken as "%s"', (props, label) => {
  render(<Competitor {...props} />);
  expect(screen.getByLabelText(label)).toBeTruthy();
});

// Each list holds the reports in order, before and after the teams arrive. With the competition
// type known, true comes at once and is not repeated. Without it the team first reports false, and
// an unknown baseball team goes from true to false.
test.each<[CompetitorProps, boolean[]]>([
  [{ team: RENO, competitionType: 'mlb' }, [true]],
  [{ team: RENO }, [false, true]],
  [{ team: 'Over', sport: 'baseball' }, [false]],
  [{ team: 'Elias Voss', sport: 'tennis' }, [false]],
  [{ team: 'Riverside', sport: 'football', showPlaceholder: true }, [true]],
  [{ team: 'Riverside', sport: 'baseball' }, [true, false]],
])('%j reports a picture as %j while the teams file arrives', (props, reports) => {
  // Takes away the map set by `beforeEach`, so the first render has no teams. Putting it back
  // inside `act` lets the updates finish before the reports are compared.
  setTeamsMap(undefined);
  const onIconResolved = jest.fn();
  render(<Competitor {...props} onIconResolved={onIconResolved} />);
  act(() => setTeamsMap(teams));
  expect(onIconResolved.mock.calls.flat()).toEqual(reports);
});

test('a pushed statistic replaces the description', () => {
  // Starts without a description, so the replacement comes from the later `set` and not from the
  // first render.
  const stat$ = observable<{ description?: string }>({});
  render(<Competitor displayName="Owen Voss" description="Pitcher" sync={stat$} />);
  act(() => stat$.set({ description: 'Current: 4' }));
  expect(screen.getByText('Current: 4')).toBeTruthy();
});
