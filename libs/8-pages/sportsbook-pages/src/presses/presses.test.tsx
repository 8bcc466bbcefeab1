/*
 * Presses price buttons, slider lines and quick picks, then checks the betslip store, the selected
 * states and the logged events. `Buttons` renders a transformed market group with each price in a
 * Profiler that records redraws, while the slider and quick pick tests call the handlers of their
 * hooks directly. Timers are advanced by hand, since the change behind a button waits for an
 * animation frame and a timeout, and its report for one more frame. Betslip, conversions,
 * jurisdiction and connection are shared by all tests, so `beforeEach` resets them and a test that
 * needs another start sets it afterwards.
 */
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import { clearAll, getStraight } from '@varantis/betslip-data';
import {
  betslipStore$,
  clearOpenFullBetslipRequest,
  openFullBetslipRequest$,
  selectionIdKey$,
} from '@varantis/betslip-data/store';
import { logEvent } from '@varantis/core-analytics';
import { getStreamManager, type StreamHandler } from '@varantis/core-data-stream';
import { PRICING_DIFFUSION_MANAGER, pricingDiffusionState$ } from '@varantis/core-data-stream/sportsbook';
import { jurisdiction$ } from '@varantis/core-jurisdiction';
import type { Market, SportEvent } from '@varantis/sportsbook-shared/api';
import { transformMarketGroup } from '@varantis/sportsbook-shared/markets';
import {
  clearConversions,
  storeEventConversion,
  trackSportsbookSearchConversion,
} from '@varantis/sportsbook-shared/searchConversions';
import { observe } from '@varantis/state';
import { MarketButton, type MarketButtonProps } from '@varantis/ui/sbk/MarketButton';
import { router } from 'expo-router';
import { Profiler } from 'react';
import { generateSimpleOddsFromPrice } from '@varantis/ui/sbk/Odds';

import { NationalModeProvider } from '../nationalMode';
import {
  isSelectedBuilder,
  movingLineIsSelectedBuilder,
  useOnMovingLineSelectionClicked,
  useOnSelectionClicked,
} from '.';
import { selectedSelectionIds$ } from './selectedState';
import { useOnQuickPickClicked } from './usePresses';

// Only the last step is replaced, so the names read by `tracked` come out of the real tracking
// code.
jest.mock('@varantis/core-analytics', () => ({
  ...jest.requireActual('@varantis/core-analytics'),
  logEvent: jest.fn(),
}));
// Storing and reading conversions stays real; just the sending is replaced, so the test can store
// one and see what a press would send.
jest.mock('@varantis/sportsbook-shared/searchConversions', () => ({
  ...jest.requireActual('@varantis/sportsbook-shared/searchConversions'),
  trackSportsbookSearchConversion: jest.fn(),
}));

const open = { active: true, display: true };
/**
 * Lines are the home side's: at -3.5 the away side has +3.5. The moving lines follow suit, so the
 * entry -2.5 is the away button "+2.5" at 105. The main line has no entry there, and neither has
 * 9.5, which one of the cases below relies on.
 */
const spread: Market = {
  id: 'm',
  name: '|Spread|',
  type: 'two-way-handicap',
  line: -3.5,
  metadata: { marketCode: 'spread' },
  ...open,
  selections: ['away', 'home'].map((type) => ({
    id: type,
    type,
    marketId: 'm',
    eventId: 'e',
    price: { a: -110, d: 1.91 },
    ...open,
  })),
  movingLines: {
    linePrices: [
      [0, 190],
      [-2.5, 105],
      [-4.5, -130],
      [3.5, 260],
    ].map(([line, a]) => ({
      line: line!,
      selections: [
        { selectionType: 'home', price: { a: -a! } },
        { selectionType: 'away', price: { a } },
      ],
    })),
  },
};
const event: SportEvent = { id: 'e', name: '|Owls| at |Foxes|', ...open };
const buildGroup = () =>
  transformMarketGroup({
    event,
    group: { markets: [spread], marketDisplayRows: [{ selectionIds: ['away', 'home'] }] },
  });
const page = { section: 'sport' };

const tracked = () => jest.mocked(logEvent).mock.calls.map(([{ name }]) => name);
/** The mark, then the betslip, then the report: each has a frame. */
const nextFrames = () => act(() => jest.advanceTimersByTimeAsync(50));

const subscribers = new Set<StreamHandler>();
/**
 * Ids of the selections whose Profiler rendered. Both copies of a button push the same id, so this
 * tells which selections redrew, not which copy.
 */
const redraws: string[] = [];

function Buttons({ group }: { group: ReturnType<typeof buildGroup> }) {
  const onPress = useOnSelectionClicked(group, page);
  return group.marketTemplateProps.markets[0]?.selections?.map((selection) => (
    <Profiler key={selection.id} id={selection.id} onRender={(id) => redraws.push(id)}>
      <MarketButton
        {...(selection as MarketButtonProps)}
        isSelectedBuilder={isSelectedBuilder}
        priceDisplayFormatter={generateSimpleOddsFromPrice}
        onClick={() => onPress({ selection })}
      />
    </Profiler>
  ));
}

const awayButtons = () => screen.getAllByTestId('MarketButton_e_m_away');

beforeEach(() => {
  // Forgets the calls of earlier tests, which `tracked` would otherwise count.
  jest.clearAllMocks();
  clearAll();
  clearConversions();
  clearOpenFullBetslipRequest();
  jurisdiction$.jurisdictionCode.set('ms');
  pricingDiffusionState$.isConnected.set(true);
  // Stands in for the stream: a subscription just stores its handler, which a test calls to push a
  // value, and the returned function takes it out again when the button goes.
  jest.spyOn(getStreamManager(PRICING_DIFFUSION_MANAGER), 'subscribe').mockImplementation(async (topics, handler) => {
    // Handlers of the home button are left out, or it would receive the price pushed for the away
    // side too. `String` accepts one topic or a list, of which it compares the end of the last.
    if (String(topics).endsWith('/away')) subscribers.add(handler);
    return () => void subscribers.delete(handler);
  });
});

describe('a price button', () => {
  test('is marked wherever it shows, redraws no other, and is reported after the change', async () => {
    storeEventConversion('e', [{ objectId: 'o', queryId: 'q', position: 1 }]);
    render(
      <>
        <Buttons group={buildGroup()} />
        <Buttons group={buildGroup()} />
      </>,
    );
    await nextFrames();
    // Drops the renders of mounting, so that what is left was caused by the presses.
    redraws.length = 0;

    fireEvent.press(awayButtons()[0]!);
    // No timer has run yet: both copies are already marked through `showPress`, while the betslip
    // is still empty and nothing is reported.
    expect(screen.getAllByRole('button', { selected: true })).toEqual(awayButtons());
    expect([selectionIdKey$.get(), tracked()]).toEqual(['', []]);
    await nextFrames();
    fireEvent.press(awayButtons()[1]!);
    await nextFrames();

    expect(screen.queryAllByRole('button', { selected: true })).toEqual([]);
    // The home buttons must not appear here. Each button observes its own boolean, and theirs
    // stayed false throughout.
    expect(new Set(redraws)).toEqual(new Set(['away']));
    expect(tracked()).toEqual(['add_to_betslip', 'remove_from_betslip']);
    // One call for two presses: the addition reports the stored conversion, the removal doesn't.
    expect(jest.mocked(trackSportsbookSearchConversion).mock.calls).toEqual([
      [[{ objectId: 'o', queryId: 'q', position: 1, type: 'addToCart' }], 'ms'],
    ]);
  });

  test("takes the pushed price and line, not the page's", async () => {
    render(<Buttons group={buildGroup()} />);
    await nextFrames();
    act(() =>
      subscribers.forEach((handler) => {
        // A market's line is pushed in the home side's terms, so 2.25 reaches the away selection
        // as -2.25.
        handler('BE/bq-ms/v2/e/m', { line: 2.25 });
        handler('BE/bq-ms/e/m/away', { price: { a: 120, d: 2.2 } });
      }),
    );
    // Finding the button by its new text shows that the pushed price is on screen before it is
    // pressed.
    fireEvent.press(screen.getByText('+120'));
    await nextFrames();
    expect(getStraight('away')).toMatchObject({
      line: -2.25,
      odds: { a: 120, decimal: 2.2 },
      marketTopicCode: 'spread',
      eventName: 'Owls at Foxes',
    });
  });

  test('whose selection is unknown changes nothing', async () => {
    const error = jest.spyOn(console, 'error').mockImplementation(() => {});
    const group = buildGroup();
    // The id is in none of the group's maps, so no input can be built and the press ends before
    // anything is marked or scheduled.
    renderHook(() => useOnSelectionClicked(group, page)).result.current({ selection: { id: 'gone' } });
    await nextFrames();
    expect(error).toHaveBeenCalledWith('Unable to add to slip. Missing selection/market/event for selection id: gone');
    expect([selectionIdKey$.get(), tracked()]).toEqual(['', []]);
  });

  test('asks for a login while there is no jurisdiction', async () => {
    const navigate = jest.spyOn(router, 'navigate').mockImplementation(() => {});
    jurisdiction$.jurisdictionCode.set(null);
    render(
      <NationalModeProvider>
        <Buttons group={buildGroup()} />
      </NationalModeProvider>,
    );
    expect(screen.queryByText('Log In or Sign Up')).toBeNull();
    fireEvent.press(awayButtons()[0]!);
    await nextFrames();
    // The frames have passed, so this proves that the change was never scheduled, not merely that
    // it is late.
    expect([selectionIdKey$.get(), tracked()]).toEqual(['', []]);

    fireEvent.press(screen.getByLabelText('Create a new account'));
    await act(() => jest.advanceTimersByTimeAsync(1000));
    expect(navigate).toHaveBeenCalledWith('/registration?entry=landingPage');
    expect(screen.queryByText('Log In or Sign Up')).toBeNull();
  });
});

describe("the away side's slider, with the home line at -3.5", () => {
  const lines = ['-3.5', '0.0', '+2.5', '+3.5', '+4.5', '+9.5'];
  // A slider button's id carries the position of its line, not the line itself: "+2.5" is at index
  // 2.
  const buttonId = (line: string) => `away[slider_index]--${lines.indexOf(line)}`;
  // Asks every button as the slider would. `negate` is true for the away side, which turns the
  // market's -3.5 into its main line +3.5.
  const lit = () =>
    lines.filter((line) => movingLineIsSelectedBuilder(buttonId(line), (at) => Number(lines[at]), true, -3.5).get());

  // No frame passes between the presses. A new press first finishes the change the last one left
  // pending, so the second already finds the first on the betslip.
  async function press(...pressed: string[]) {
    const group = buildGroup();
    const { result } = renderHook(() => useOnMovingLineSelectionClicked(group, group.sportsbook, page));
    // Faster than the betslip follows.
    for (const line of pressed) result.current({ selection: { id: buttonId(line), line } });
    await nextFrames();
  }

  // `line` stays at the main 3.5 whatever is pressed, and `requestedLine` is set just for a moved
  // line. At "+9.5" no moving line has a price, so the selection's own -110 is used.
  test.each([
    [['+3.5'], undefined, -110],
    [['+2.5'], 2.5, 105],
    [['+2.5', '+4.5'], 4.5, -130],
    [['+3.5', '-3.5'], -3.5, 260],
    [['0.0'], 0, 190],
    [['+9.5'], 9.5, -110],
  ])('after %j the betslip holds the main line +3.5 and asks for %s at %d', async (pressed, requestedLine, a) => {
    await press(...pressed);
    expect(betslipStore$.straights.get()).toMatchObject([
      { selectionId: 'away', line: 3.5, requestedLine, odds: { a } },
    ]);
    expect(lit()).toEqual([pressed.at(-1)]);
    // The plain button stands for the main line, so it must stay unmarked while another line is
    // requested.
    expect(isSelectedBuilder('away').get()).toBe(requestedLine === undefined);
  });

  // Repeating a line removes it, and zero must count as a line equal to itself. The main line's
  // button asks for no other line, so it removes the selection even when that is held at +4.5.
  test.each([[['+4.5', '+4.5']], [['0.0', '0.0']], [['+4.5', '+3.5']]])('after %j it is empty', async (pressed) => {
    await press(...pressed);
    expect([selectionIdKey$.get(), lit()]).toEqual(['', []]);
  });

  test('a replacement is an addition, during which the betslip is never seen empty', async () => {
    const counts: number[] = [];
    // The observer runs once at the start, hence the 0. The replacement keeps the count at 1;
    // without the batch, its removal would show up as another 0.
    const stop = observe(() => void counts.push(betslipStore$.selectionCount.get()));
    await press('+2.5', '+4.5');
    stop();
    expect([counts, tracked()]).toEqual([
      [0, 1],
      ['add_to_betslip', 'add_to_betslip'],
    ]);
  });
});

describe('a quick pick', () => {
  const selections = ['a', 'b', 'c'].map((id) => ({ id, marketId: 'm', price: { decimal: 2, american: '+100' } }));
  const pick = { betType: 'flex', events: [{ id: 'e', markets: [{ id: 'm', selections }] }] };

  // Returns the ids on the betslip in their order, the number of events logged by this press
  // alone, and whether the full betslip was requested. A quick pick changes the betslip at once,
  // so no frames are awaited.
  function press(...selectionIds: string[]) {
    clearOpenFullBetslipRequest();
    jest.mocked(logEvent).mockClear();
    const { result } = renderHook(() => useOnQuickPickClicked(pick, 0, 'carousel', page));
    result.current(selectionIds.map((selectionId) => ({ eventId: 'e', marketId: 'm', selectionId })));
    return [[...selectedSelectionIds$.get()].join(''), tracked().length, openFullBetslipRequest$.get()];
  }

  test('adds its missing legs and opens the parlays; pressed again, it takes all legs out', () => {
    expect(press('b')).toEqual(['b', 1, false]);
    // "b" is there already, so just "a" and "c" are added behind it and reported: two events, and
    // the order "bac".
    expect(press('a', 'b', 'c')).toEqual(['bac', 2, true]);
    expect(betslipStore$.get()).toMatchObject({ fullBetslipSegment: 'parlay', pendingFlexAutoEnable: true });
    expect(press('a', 'b', 'c')).toEqual(['', 3, false]);
  });

  test('with nothing left to add but a leg that is gone, it removes nothing and keeps all stakes', () => {
    jest.spyOn(console, 'error').mockImplementation(() => {});
    press('a', 'b');
    const roundRobin = {
      type: 'DBL',
      wager: 5,
      payout: 9,
      userEnteredWagerString: '5',
      userEnteredWinString: '9',
      rewardCreditsStakePerLine: 0,
    };
    betslipStore$.roundRobins.set([roundRobin]);
    // Two of three legs were found, so the press counts as an addition, yet none is missing from
    // the betslip. It stops before the tracking and before an empty addition that would clear the
    // stake of 5.
    expect(press('a', 'b', 'gone')).toEqual(['ab', 0, true]);
    expect(betslipStore$.roundRobins.get()).toMatchObject([{ wager: 5 }]);
  });
});

test('the selected states of the 2000 selections last asked for are reused', () => {
  const [first, second] = [isSelectedBuilder('0'), isSelectedBuilder('1')];
  // Asking again makes "0" newer than "1". The loop then adds 1999 others, which together with "0"
  // fill the 2000 places, so "1" is the one dropped.
  isSelectedBuilder('0');
  for (let id = 2; id <= 2000; id++) isSelectedBuilder(String(id));
  expect([isSelectedBuilder('0') === first, isSelectedBuilder('1') === second]).toEqual([true, false]);
});
