/*
 * Tests the market template from the outside, mostly by counting the prices on screen after
 * presses, new props and the passing of time. The helpers for grouping, selection allowance and
 * on-demand loading are also tested directly. All timers are fake, so frames, delays and loaded
 * layouts move on only when a test lets time pass.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import type { MarketRecord } from '../MarketData';
import { MarketBatch, MarketTemplate } from '.';
import { groupMarketsByHeader } from './layouts/GroupedHorizontalLayout';
import { resolveCanSelectMarkets } from './layouts/SliderLayout';
import { onDemand } from './onDemand';
import { sampleGroups } from './sampleGroups';

/**
 * The async form also lets pending promises settle, so pass(0) is enough for a layout that loads
 * on demand to appear.
 */
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
/**
 * Hidden elements are included because a closed body keeps its prices mounted for a while, and the
 * tests need to see when they really go.
 */
const prices = () => screen.queryAllByTestId('market-button-odds', { includeHiddenElements: true });

beforeEach(() => jest.useFakeTimers());

test.each([
  ['stacked', 'CombinedSkeleton'],
  ['unknown type', 'SixPackSkeleton'],
] as const)('the %s group shows %s for one frame', async (group, skeleton) => {
  render(<MarketTemplate {...sampleGroups[group]} enableInternalSkeleton />);
  expect(screen.getByTestId(skeleton)).toBeTruthy();
  expect(prices()).toHaveLength(0);
  // A fake frame takes 16 ms, so 20 ms covers the one frame that the skeleton stays.
  await pass(20);
  expect(screen.queryByTestId(skeleton)).toBeNull();
  expect(prices()).not.toHaveLength(0);
});

test('a closed body lets go of its prices after half a second, unless it is opened again', async () => {
  const onHeaderClick = jest.fn();
  render(<MarketTemplate {...sampleGroups.stacked} onHeaderClick={onHeaderClick} />);
  const toggle = () => fireEvent.press(screen.getByRole('button', { name: 'Player Rebounds' }));
  // Closed for 400 ms and then opened again: the later wait of a full second shows that reopening
  // cancelled the release, not merely delayed it.
  toggle();
  await pass(400);
  toggle();
  await pass(1000);
  expect(prices()).toHaveLength(4);
  toggle();
  // The two waits pin the limit exactly: prices are still there at 499 ms and gone at 500.
  await pass(499);
  expect(prices()).toHaveLength(4);
  await pass(1);
  expect(prices()).toHaveLength(0);
  expect(onHeaderClick.mock.calls.flat()).toEqual([{ isOpen: false }, { isOpen: true }, { isOpen: false }]);
});

test('the filter outlives new props, but not the team that it names', () => {
  // Without a show limit only the filter can hide rows, so the counts below measure the filter
  // alone.
  const group = { ...sampleGroups.players, showLimit: undefined };
  render(<MarketTemplate {...group} />);
  fireEvent.press(screen.getByText('MIA Riptide'));
  screen.rerender(<MarketTemplate {...group} markets={group.markets.slice(0, 6)} />);
  // Three of the first six markets belong to the chosen team, with two prices each.
  expect(prices()).toHaveLength(3 * 2);
  // The chosen team is no longer among the filters, so the choice is ignored and all ten markets
  // return.
  screen.rerender(<MarketTemplate {...group} filters={[]} />);
  expect(prices()).toHaveLength(10 * 2);
});

test('a slider whose line is taken away by a push rests at the last one left', async () => {
  const { slider } = sampleGroups;
  render(<MarketTemplate {...slider} />);
  await pass(0);
  // The first side keeps two lines and the second only one. The slider therefore rests at position
  // 1, where just the first side has a price, and a single price is expected.
  const markets = slider.markets.map((market, side) => ({
    ...market,
    selections: market.selections.slice(0, 2 - side),
  }));
  screen.rerender(<MarketTemplate {...slider} markets={markets} />);
  expect(prices().map(({ props }) => props.children)).toEqual(['-150']);
});

test.each([
  [undefined, true],
  [{ type: 'total', value: 1 }, false],
  [{ type: 'total', value: 2 }, true],
  [
    { type: 'per-market', value: 1 },
    { 0: false, 1: true },
  ],
] as const)('with one pick and the allowance %j, further picks are %j', (allowableSelections, result) => {
  // The first market holds the one pick. A total of 1 is thus used up, a total of 2 leaves room,
  // and a limit of 1 per market closes market 0 but leaves market 1 open.
  const markets = [{ selections: [{ id: 'a', isSelected: true }] }, {}];
  expect(resolveCanSelectMarkets({ allowableSelections, markets }).canSelectMarkets).toEqual(result);
});

test('sections start at the first market and at titles', () => {
  // The second market has a header but no title, so it joins the first section; only 'B' opens
  // another.
  const markets: MarketRecord[] = [
    {},
    { marketHeader: { description: 'No title' } },
    { marketHeader: { title: 'B' } },
    {},
  ];
  expect(groupMarketsByHeader(markets).map(({ marketIndices }) => marketIndices)).toEqual([
    [0, 1],
    [2, 3],
  ]);
});

test.each([
  ['players', 6, 8],
  ['row-grouped', 1, 4],
  ['scrolling columns', 2, 4],
] as const)(
  'a batch of the %s group from market %i shows all its %i prices despite the show limit',
  (name, startIndex, count) => {
    // A limit of 1 would hide nearly everything in a full template, so the full counts show that a
    // batch disregards it. For the players, markets 6 to 9 have two prices each, which makes 8.
    const group = { ...sampleGroups[name], showLimit: 1 };
    render(
      <MarketBatch marketTemplateProps={group} markets={group.markets.slice(startIndex)} startIndex={startIndex} />,
    );
    expect(prices()).toHaveLength(count);
  },
);

test('squares that are not a hundred say so', async () => {
  render(
    <MarketTemplate type="squares" markets={[{ selections: sampleGroups.squares.markets[0]!.selections.slice(1) }]} />,
  );
  await pass(0);
  expect(screen.getByText('Squares are not available right now.')).toBeTruthy();
  expect(prices()).toHaveLength(0);
});

test('a layout whose download never ends says so, and loads at the next try', async () => {
  // The first load never settles and the second succeeds, so the layout can appear only if the
  // button calls load again.
  const load = jest
    .fn()
    .mockReturnValueOnce(new Promise(() => {}))
    .mockResolvedValue(() => <Text>layout</Text>);
  const Layout = onDemand(load, <Text>skeleton</Text>);
  render(<Layout />);
  expect(screen.getByText('skeleton')).toBeTruthy();
  await pass(15_000);
  fireEvent.press(screen.getByRole('button', { name: 'Try Again' }));
  await pass(0);
  expect(screen.getByText('layout')).toBeTruthy();
});
