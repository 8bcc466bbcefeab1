/*
 * Tests the reducer, the request payload, the line texts and the pricing hook without drawing the
 * sheet. The reducer, payload and pricing tests share one event with three markets and a pick of
 * two legs, and `opened` is the state just after OPEN. The pricing tests replace
 * `ApiGatewayClient.post` with promises that they settle by hand, so they decide in which order
 * the responses arrive.
 */
import { act, renderHook } from '@testing-library/react-native';
import { ApiGatewayClient } from '@varantis/core-networking';
import { transformQuickPickDto } from '@varantis/sportsbook-shared/quickPicks';

import { buildBetDetailsPayload, useBetDetailsForLeg } from './betDetails';
import { editQuickPickReducer, initialEditQuickPickState, type EditQuickPickState } from './editState';
import { getLineByMarketSortForQuickPick } from './legDisplay';

/**
 * Selection ids are made of the market and the side, such as 'spread-away', and the tests spell
 * them out.
 */
const market = (id: string, line?: number) => ({
  id,
  line,
  selections: ['home', 'away'].map((type) => ({ id: `${id}-${type}`, marketId: id, eventId: 'e', type, name: type })),
});
const leg = (marketId: string, side = 'home') => ({
  eventId: 'e',
  marketId,
  selectionId: `${marketId}-${side}`,
  dataPath: `groups/${marketId}`,
});
/**
 * Covers a line, a line of zero and no line at all. The pick has no leg on 'level', which leaves
 * that market free as a replacement.
 */
const events = [{ id: 'e', markets: [market('spread', 3.5), market('level', 0), market('winner')] }];
const pick = transformQuickPickDto(
  { id: 'p', legs: [leg('spread'), leg('winner')], price: { american: '+250' }, events },
  'american',
);
const opened = editQuickPickReducer(initialEditQuickPickState, { type: 'OPEN', payload: pick });
const { sportsbook } = opened;

/**
 * Selects the leg first, because APPLY_DRAFT replaces the one at `selectedLegIndex`. Without
 * `american` the draft has no price, and the pick keeps the one it had.
 */
function replace(state: EditQuickPickState, index: number, selectionId: string, american?: string) {
  const selection = sportsbook.selectionMap[selectionId]!;
  return editQuickPickReducer(editQuickPickReducer(state, { type: 'SELECT_LEG_FOR_EDIT', payload: index }), {
    type: 'APPLY_DRAFT',
    payload: {
      selection,
      market: sportsbook.marketMap[selection.marketId]!,
      event: sportsbook.eventMap.e,
      price: american ? { american } : null,
      editedDetailsParlay: undefined,
      sportsbook,
    },
  });
}

it('builds each change on the one before, and keeps only the markets of the new legs', () => {
  // The second change brings no price, so the +300 of the first must survive it. Leg 0 is now on
  // 'level' but keeps the `dataPath` of the spread leg that it replaced.
  const { edited, original } = replace(replace(opened, 0, 'level-away', '+300'), 1, 'winner-away');
  expect(edited).toMatchObject({
    legs: [
      { selectionId: 'level-away', marketId: 'level', dataPath: 'groups/spread' },
      { selectionId: 'winner-away', dataPath: 'groups/winner' },
    ],
    priceDto: { american: '+300' },
    events: [{ id: 'e', markets: [{ id: 'level' }, { id: 'winner' }] }],
  });
  expect(original?.legs[0]?.selectionId).toBe('spread-home');
  // The pick has no leg at index 5, so the draft must leave the state unedited.
  expect(replace(opened, 5, 'level-away').edited).toBeNull();
});

it("sends each line in its selection's own terms", () => {
  const legs = [leg('spread'), leg('spread', 'away'), leg('level', 'away'), leg('winner', 'away')];
  // `toEqual` tells 0 from -0, so the away side of a level line must come out as plain 0.
  expect(buildBetDetailsPayload(legs, sportsbook).legs.map(({ line }) => line)).toEqual([3.5, -3.5, 0, undefined]);
});

it.each([
  ['two-way-handicap', 3.5, '-3.5'],
  ['three-way-handicap', 0, 'PICK'],
  ['over-under', 47, '47'],
  ['over-under', 0, 'PICK'],
  ['over-under', null, ''],
  ['standard-market-template', 2, ''],
])('writes the away line of a %s at %s as "%s"', (type, line, text) => {
  expect(getLineByMarketSortForQuickPick({ type, line }, { type: 'away' })).toBe(text);
});

describe('pricing a draft', () => {
  function price() {
    // Collects the resolvers in the order of the requests, so the index is the number of the
    // request. The first render sends request 0.
    const pending: ((response: Response) => void)[] = [];
    jest.spyOn(ApiGatewayClient, 'post').mockImplementation(() => new Promise((resolve) => pending.push(resolve)));
    const hook = renderHook(
      (draftSelectionId: string) =>
        useBetDetailsForLeg({
          draftSelectionId,
          currentSelectionId: 'spread-home',
          legs: pick.legs,
          selectedLegIndex: 0,
          mergedSportsbook: sportsbook,
          origParlaySize: 2,
          screen: 'home',
        }),
      { initialProps: 'spread-away' },
    );
    // The async `act` lets the parsing and the state updates finish before the test looks at the
    // result.
    const respond = (request: number, body: unknown) =>
      act(async () => pending[request]!({ ok: true, json: async () => body } as Response));
    return { ...hook, pending, respond };
  }
  const parlay = (american: unknown, ...included: boolean[]) => ({
    parlays: [{ price: { american }, legs: included.map((each) => ({ included: each })) }],
  });

  it('never gives a draft the price of an earlier one', async () => {
    const { result, rerender, respond } = price();
    rerender('level-home');
    await respond(1, parlay('+400', true, true));
    // Request 0 belongs to the draft that was left and answers last; its +900 must not replace the
    // +400.
    await respond(0, parlay('+900', true, true));
    expect(result.current.draftPrice).toEqual({ american: '+400' });
    rerender('level-away');
    // Nothing has answered for this draft yet, so it must be pending, with neither the old price
    // nor a refusal.
    expect(result.current).toMatchObject({ detailsLoading: true, draftPrice: null, draftNotCombinable: false });
  });

  // The first two are valid answers without a usable parlay. In the third the price has an object
  // where the odds belong, so the parse fails and the draft counts as worth a retry.
  it.each([
    ['leaves a leg out', parlay('+120', true, false), false],
    ['has no parlay', {}, false],
    ['is malformed', parlay({}, true, true), true],
  ])('gives no price when the response %s', async (_, body, pricingFailed) => {
    const { result, respond } = price();
    await respond(0, body);
    expect(result.current).toMatchObject({ draftPrice: null, draftNotCombinable: true, pricingFailed });
  });

  it('refuses a selection that it does not know, without a request', () => {
    const { result, rerender, pending } = price();
    rerender('unknown');
    expect(result.current).toMatchObject({ detailsLoading: false, draftNotCombinable: true });
    // The one request is that of the first draft.
    expect(pending).toHaveLength(1);
  });
});
