/*
 * Runs links, saved slips and offered parlays against the real stores and storage, with only the
 * gateway, the app state listener and the router replaced. Each test sets what the back-end
 * answers, opens a link or mounts the persistence hook, and then looks at the ids in the slip. A
 * restart is played by emptying the slip and mounting the hook again while the storage keeps its
 * content. Timers are moved by hand, so a restore or save is finished only after settling.
 */
import { authState, AuthStatus } from '@varantis/core-auth';
import { jurisdiction$ } from '@varantis/core-jurisdiction';
import { ApiGatewayClient } from '@varantis/core-networking';
import { clearStorageForTests } from '@varantis/storage';
import { AppState } from 'react-native';
import { renderHook } from '@testing-library/react-native';

import type { UpsellOffer } from '../bets/records/offers';
import { initBetslipSubscriptions } from '../live';
import { clearAll, removeSelection } from '../store/betslip-actions';
import { betslipStore$ } from '../store/betslipStore';
import { placeWagerStore$ } from '../store/placeWagerStore';
import { hydrateBetslipFromDeeplink } from '.';
import { mapPossibleBetsToSelections } from './possibleBets';
import { PossibleBetsCombinedResponseSchema } from './records';
import { BetslipPersistence } from './savedSlip';
import { mapUpsellToSelections } from './upsellSelections';

// The index also exports the deeplink handler, which imports the router. Nothing here renders it,
// so an empty module is enough.
jest.mock('expo-router', () => ({}));

/**
 * The market doesn't say that it is traded in play, so passing started: true is enough to close
 * it.
 */
const eventWith = (ids: string[], more: object = {}) => ({
  id: 'e1',
  name: 'Bulls at Nets',
  markets: [{ id: 'm1', selections: ids.map((id) => ({ id, type: 'home', price: { american: '-110' }, line: 2.5 })) }],
  ...more,
});

let get: jest.SpyInstance;
/** What the back-end says, or how it fails. */
let answer: () => Promise<object> | object;
const showToast = jest.fn();

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  clearStorageForTests();
  clearAll();
  showToast.mockClear();
  jurisdiction$.jurisdictionCode.set('ms');
  answer = () => ({ events: [eventWith(['a', 'b'])] });
  // The answer is looked up at the time of each request, so a test can change it between two
  // calls.
  get = jest.spyOn(ApiGatewayClient, 'get').mockImplementation(async () => Response.json(await answer()));
  jest.spyOn(ApiGatewayClient, 'post').mockImplementation(async () => Response.json({}));
});

const slip = () => betslipStore$.straights.peek().map(({ selectionId }) => selectionId);
const open = (params: Parameters<typeof hydrateBetslipFromDeeplink>[0], more: object = {}) =>
  hydrateBetslipFromDeeplink(params, { showToast, ...more });

describe('what stands behind a link', () => {
  const read = (response: object) => mapPossibleBetsToSelections(PossibleBetsCombinedResponseSchema.parse(response));

  test('takes prices and lines from the bet itself before the selections', () => {
    const singles = [
      {
        selectionId: 'a',
        requestedLine: 3.5,
        price: { a: 150, d: 2.5 },
        legs: [{ selectionId: 'b', requestedLine: 1 }],
      },
    ];
    const [a, b, c] = read({ events: [eventWith(['a', 'b', 'c'])], betDetails: { singles } });
    expect(a).toMatchObject({ line: 2.5, requestedLine: 3.5, hasMovingLines: true, requestedLinePrice: { a: 150 } });
    // Only a leg mentions b, which gives it a requested line but no price.
    expect(b).toMatchObject({ requestedLine: 1, hasMovingLines: true });
    expect(c).toMatchObject({ odds: { a: -110, american: '-110', d: 0 }, eventName: 'Bulls at Nets' });
    // No requested line came for c, so it gets no price for one either.
    expect(c!.requestedLinePrice).toBeUndefined();
  });

  test('leaves out what closed when its event started', () => {
    expect(read({ events: [eventWith(['a'], { started: true })] })).toEqual([]);
    expect(read({ events: [eventWith(['a'])] })).toHaveLength(1);
  });
});

describe('a link', () => {
  test('fills the slip in place of what was there, and says where the selections came from', async () => {
    await open({ selectionIds: ['x', 'y'], stake: 25 });
    // The ids in the request don't matter to the mocked answer, which holds a and b in any case;
    // the URL is what shows that ids and stake were sent.
    expect(get.mock.calls[0]![0]).toMatch(/v2\/possible-bets\?selectionIds=x%2Cy&stake=25$/);
    expect(betslipStore$.straights.peek()[0]!.addSource).toBe('deeplink');
    answer = () => ({ events: [eventWith(['c'])] });
    expect(await open({ shortCode: 'AB12' })).toBe('filled');
    expect([slip(), betslipStore$.straights.peek()[0]!.addSource]).toEqual([['c'], 'share_a_bet']);
  });

  // An empty toast stands for the case that raises the alert about too many selections instead: no
  // toast is shown and onError isn't called. The 26 selections are more than the slip may hold.
  test.each([
    ['nothing to bet on', () => ({ events: [] }), 'nothingFound', 'No valid selections found for this link.'],
    ['no response', () => Promise.reject(new Error('lost')), 'failed', 'Unable to load selections. Please try again.'],
    [
      'too many selections',
      () => ({ events: [eventWith(Array.from({ length: 26 }, (_, i) => `s${i}`))] }),
      'tooMany',
      '',
    ],
  ])('with %s leaves the slip alone', async (_, response, outcome, toast) => {
    // Something has to be in the slip first, or it couldn't be seen that the second call leaves it
    // alone.
    await open({ selectionIds: ['a', 'b'] });
    answer = response;
    const onError = jest.fn();
    expect(await open({ shortCode: 'AB12' }, { onError })).toBe(outcome);
    expect(slip()).toEqual(['a', 'b']);
    expect(showToast.mock.calls).toEqual(toast ? [[toast]] : []);
    expect(betslipStore$.maxSelectionsAlertPending.peek()).toBe(outcome === 'tooMany');
    // onError comes 500 ms after the toast, so it has to be waited for.
    jest.advanceTimersByTime(500);
    expect(onError).toHaveBeenCalledTimes(toast ? 1 : 0);
  });
});

describe('a saved slip', () => {
  let hide: () => Promise<void>;
  // The async form also lets pending promises go on between timers, which the chain of storage
  // reads and the request needs.
  const settle = () => jest.advanceTimersByTimeAsync(50);
  /** A new start of the app: only what is stored is left. */
  const restart = async () => {
    clearAll();
    // Keeps the listener that the hook registers, so that hide can send the app to the background
    // and wait for the save.
    jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
      hide = async () => {
        (listener as (state: string) => void)('background');
        await settle();
      };
      return { remove: () => {} } as never;
    });
    const { unmount } = renderHook(BetslipPersistence);
    await settle();
    return unmount;
  };
  const saveTwo = async () => {
    await restart();
    // Filling through a link rather than by a restore makes these the player's own selections,
    // which hiding the app then stores.
    await open({ selectionIds: ['a', 'b'] });
    await hide();
  };

  test('comes back after a restart, quietly', async () => {
    await saveTwo();
    await restart();
    expect(slip()).toEqual(['a', 'b']);
    expect(showToast).not.toHaveBeenCalled();
  });

  describe('after a restart', () => {
    const enter = (id: string | null, globalId = '') =>
      authState.assign({
        status: id ? AuthStatus.AUTHENTICATED : AuthStatus.UNAUTHENTICATED,
        playerId: id,
        user: id ? ({ id, globalId } as never) : null,
      });
    afterEach(() => enter(null));

    test.each([
      ['a player’s is found by the same one', '101', '101', ['a', 'b']],
      ['a player’s is not found by another one', '101', '102', []],
      ['a guest’s goes with whoever logs in', null, '102', ['a', 'b']],
    ])('%s, who may log in before or after it is back', async (_title, owner, next, found) => {
      // First order: the next player is already logged in when the slip is restored, so a slip of
      // somebody else has to be taken off right after it is filled.
      enter(owner);
      await saveTwo();
      enter(next);
      await restart();
      expect(slip()).toEqual(found);

      // Second order: the slip comes back while nobody is logged in and is saved again in that
      // state. The owner has to outlast that second save, or the login further down couldn't tell
      // whose selections they are.
      enter(owner);
      await saveTwo();
      enter(null);
      await restart();
      // And once more, with nobody logged in.
      await hide();
      await restart();
      // The subscriptions are what reacts to the login below. Until then both selections stay,
      // whoever owns them.
      const stop = initBetslipSubscriptions();
      expect(slip()).toEqual(['a', 'b']);
      enter(next);
      expect(slip()).toEqual(found);
      stop();
    });

    test('a player’s is found by the same one with the account of another state', async () => {
      enter('101', 'g1');
      await saveTwo();
      // The player id changes from 101 to 202, but the shared global id g1 still marks the owner.
      enter('202', 'g1');
      await restart();
      expect(slip()).toEqual(['a', 'b']);
    });
  });

  test('survives a start without a network, even when the app is hidden then', async () => {
    await saveTwo();
    answer = () => Promise.reject(new Error('offline'));
    await restart();
    expect(slip()).toEqual([]);
    // The slip is empty only because the restore failed. Saving now must not count that as emptied
    // by the player, or the stored ids would be lost.
    await hide();
    answer = () => ({ events: [eventWith(['a', 'b'])] });
    await restart();
    expect(slip()).toEqual(['a', 'b']);
  });

  test('gives way to a link, and to what the player adds meanwhile', async () => {
    await saveTwo();
    let respond = (_: object) => {};
    // The restore's request stays open until its resolver is called, which leaves room for a link
    // to arrive in between.
    answer = () => new Promise((resolve) => (respond = resolve));
    await restart();
    const late = respond;
    answer = () => ({ events: [eventWith(['linked'])] });
    expect(await open({ shortCode: 'AB12' })).toBe('filled');
    // The restore's answer arrives after the link has filled the slip. It is no longer the running
    // hydration, so its selections are dropped.
    late({ events: [eventWith(['a', 'b'])] });
    await settle();
    expect(slip()).toEqual(['linked']);
  });

  test('survives a link that took over and came to nothing', async () => {
    await saveTwo();
    let restore = (_: object) => {};
    answer = () => new Promise((resolve) => (restore = resolve));
    await restart();
    answer = () => Promise.reject(new Error('offline'));
    expect(await open({ shortCode: 'AB12' })).toBe('failed');
    // The link has failed and left the slip empty, yet the restore still gives way. It counts as
    // refused, so the stored ids are kept, and hiding the app with the empty slip doesn't remove
    // them.
    restore({ events: [eventWith(['a', 'b'])] });
    await settle();
    await hide();
    answer = () => ({ events: [eventWith(['a', 'b'])] });
    await restart();
    expect(slip()).toEqual(['a', 'b']);
  });

  test('is forgotten once the player has emptied the slip, but not while a bet is being placed', async () => {
    await saveTwo();
    placeWagerStore$.placementState.set('placing');
    clearAll();
    // While a bet is being placed nothing is saved or removed, so the emptied slip leaves the
    // stored ids as they were.
    await hide();
    placeWagerStore$.placementState.set('notPlacing');
    await restart();
    expect(slip()).toEqual(['a', 'b']);
    // The restore has filled the slip by now, so an empty one means that the player emptied it,
    // and hiding the app forgets the ids.
    for (const id of slip()) removeSelection(id);
    await hide();
    await restart();
    expect(slip()).toEqual([]);
  });

  test('leaves out what has been placed, though its receipt is still open', async () => {
    await saveTwo();
    // The slip still holds a and b behind the receipt. As a is among the pressed ids, only b is
    // stored.
    placeWagerStore$.assign({ placementState: 'placedSuccess', pressedSelectionIds: ['a'] });
    await hide();
    placeWagerStore$.assign({ placementState: 'notPlacing', pressedSelectionIds: [] });
    await restart();
    // The mocked answer would bring back both selections, so the ids that were asked for are
    // checked instead of the slip.
    expect(get.mock.lastCall![0]).toMatch(/selectionIds=b$/);
  });
});

test('an offered parlay adds the legs that the slip lacks', () => {
  const leg = (selectionId: string) => ({
    selectionId,
    eventId: 'e1',
    marketId: 'm1',
    selectionType: 'over',
    price: { decimal: 2 },
  });
  const offer = { legs: [leg('a'), leg('b')], events: [] as UpsellOffer['events'] } as unknown as UpsellOffer;
  // The set names what is already in the slip, so a is skipped and only b comes back, with its
  // decimal price as d.
  expect(mapUpsellToSelections(offer, new Set(['a']))).toMatchObject([{ selectionId: 'b', odds: { d: 2 } }]);
});
