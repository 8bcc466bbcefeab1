/*
 * Runs the opt-in machine against a stubbed service through a replacement in which one step fails.
 * The helper logs a player in, starts the machine, and sends the request and its confirmation over
 * the real message bus. The tests then check the toast for a player who has moved on, or the
 * dialog for one who has stayed.
 */
import { renderHook } from '@testing-library/react-native';
import { sessionStateTopic } from '@varantis/casino-bridge/topics';
import { messageBus, routeStateTopic } from '@varantis/core-data-stream';
import { showToast } from '@varantis/ui/Toast';
import { createActor } from 'xstate';

import { PromosHttpService, PromotionNotCancellableError } from '../client';
import { optInCancelAndReplace, optInCancelConfirmed } from '../topics';
import { createOptInMachine } from './optInMachine';
import { initOptInStore } from './store';

jest.mock('@varantis/ui/Toast', () => ({ showToast: jest.fn() }));

const store = initOptInStore();
/**
 * A function, so that the rejected promise exists only once the machine asks for it and can catch
 * it.
 */
const refused = () => Promise.reject(new PromotionNotCancellableError('Gold Rush'));

/** The player confirms that a new bonus takes the place of the old one. */
async function replace(answers: Partial<PromosHttpService>, goOn = () => {}) {
  const service = new PromosHttpService({ region: { countryCode: 'us', stateCode: 'nj' } });
  const settled = { getPromos: async () => [], getPromoHistory: async () => [], cancel: async () => {} };
  // Own properties hide the class's methods. `answers` comes last and so overrides the steps that
  // would succeed.
  Object.assign(service, settled, answers);
  const player = { playerId: '1', userName: '', fullName: '', sessionToken: '', loggedInAt: '' };
  messageBus.emit(sessionStateTopic, { status: 'loggedIn', ...player });
  // Has to be started before the two topics are sent, since it's the running machine that listens
  // for them.
  const actor = createActor(createOptInMachine({ service, store })).start();
  messageBus.emit(optInCancelAndReplace, { oldBonusInstanceId: 'old', newBonusConfigurationId: 'new' });
  messageBus.emit(optInCancelConfirmed, {});
  // Runs after the confirmation and before the waiting, so a change of page falls into the middle
  // of the replacement.
  goOn();
  await jest.advanceTimersByTimeAsync(100);
  return actor;
}

const GIVEN_UP = 'Your bonus is cancelled. You weren’t opted in to the new one. Please try again.';

it.each([
  ['the new bonus is refused', { claim: refused }, GIVEN_UP],
  ['the new bonus can’t be asked for', { getPromos: refused }, GIVEN_UP],
  ['the old bonus stays', { cancel: refused }, 'You weren’t opted in. Please try again.'],
])('tells who has gone on to another page what they have left when %s', async (when, answers, told) => {
  jest.mocked(showToast).mockClear();
  // The path holds the case's name, so that each case moves to a page that the one before didn't
  // leave behind.
  const actor = await replace(answers, () => messageBus.emit(routeStateTopic, { pathname: `/${when}`, params: {} }));
  actor.stop();
  // Compares the whole list of calls: one toast, no second one.
  expect(jest.mocked(showToast).mock.calls).toEqual([[told]]);
});

// Both cases fail with the same kind of error. What decides the dialog is whether the cancellation
// had gone through before.
it.each([
  ['the old bonus stays', { cancel: refused }, [true, false]],
  ['only the new one is refused', { claim: refused }, [false, true]],
])('says that a bonus can’t be cancelled only while it isn’t: %s', async (_when, answers, shown) => {
  const actor = await replace(answers);
  const { result, unmount } = renderHook(() => [
    store.useShowNotCancellableModal(),
    store.useShowCancelOptinErrorModal(),
  ]);
  // Unmounted before the machine stops, because the last machine to leave resets the store, and
  // the flags are wanted as they were until then.
  unmount();
  actor.stop();
  expect(result.current).toEqual(shown);
});
