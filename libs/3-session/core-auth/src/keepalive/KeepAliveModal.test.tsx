/*
 * Runs the real keepalive and the real modal together, with only the gateway's `post` replaced,
 * and moves the timers by hand. Tests read the outcome from the number of requests sent and from
 * whether the title is on screen. The keepalive is shared by all tests, so it is set up before and
 * destroyed after each one.
 */
import { ApiGatewayClient } from '@varantis/core-networking';
import { forgetPlatformTimeForTests, learnPlatformTime } from '@varantis/platform';
import { Layer } from '@varantis/ui/Layer';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import { KeepAliveModal } from './KeepAliveModal';
import { sessionKeepalive } from './sessionKeepalive';

const MINUTE = 60_000;
/**
 * The async variant inside `act` lets promises and state updates settle between timers.
 */
const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const isShown = () => screen.queryByText('Are you still there?') !== null;

let send: jest.SpyInstance;

beforeEach(() => {
  send = jest.spyOn(ApiGatewayClient, 'post').mockResolvedValue(new Response());
  sessionKeepalive.init({ baseUrl: 'https://platform.example' });
  render(<KeepAliveModal />);
});
// Destroying may still update the mounted modal, hence `act`. The learned time outlives a test
// unless it is forgotten.
afterEach(() => {
  act(() => sessionKeepalive.destroy());
  forgetPlatformTimeForTests();
});

// 300 touches a second apart last five minutes and may cost six requests at most; ten idle minutes
// after that, one.
it('turns much activity into few requests', async () => {
  for (let touch = 0; touch < 300; touch += 1) {
    sessionKeepalive.ping();
    await wait(1000);
  }
  expect(send.mock.calls.length).toBeLessThanOrEqual(6);
  send.mockClear();
  await wait(10 * MINUTE);
  expect(send.mock.calls.length).toBeLessThanOrEqual(1);
});

// The platform's date lies 180 minutes behind the phone's. A ping after that correction must still
// lead to a request.
it('keeps the session alive on a phone whose clock turned out to be hours ahead', async () => {
  await act(() => sessionKeepalive.validate());
  learnPlatformTime({ date: new Date(Date.now() - 180 * MINUTE).toUTCString(), waitedMs: 0, mayBeOld: false });
  send.mockClear();
  sessionKeepalive.ping();
  await wait(5 * MINUTE);
  expect(send).toHaveBeenCalledTimes(1);
});

it('warns 29 minutes after the last sign of life, until the player continues', async () => {
  await act(() => sessionKeepalive.validate());
  // Stops one millisecond short, so the next step proves the exact limit.
  await wait(29 * MINUTE - 1);
  expect(isShown()).toBe(false);
  await wait(1);
  expect(isShown()).toBe(true);
  send.mockClear();
  fireEvent.press(screen.getByLabelText('Continue session'));
  await wait(0);
  expect(isShown()).toBe(false);
  expect(send).toHaveBeenCalledTimes(1);
  // Continuing starts the full 29 minutes again.
  await wait(29 * MINUTE);
  expect(isShown()).toBe(true);
});

it('warns above the highest sheet', async () => {
  // Takes away the modal from `beforeEach`, so that only the one beside the layer is left.
  screen.unmount();
  render(
    <View>
      <Layer active zIndex={10000}>
        {null}
      </Layer>
      <KeepAliveModal />
    </View>,
  );
  await act(() => sessionKeepalive.validate());
  await wait(29 * MINUTE);
  expect(isShown()).toBe(true);
});

it('promises nothing to a player who is logged out', async () => {
  await act(() => sessionKeepalive.validate());
  await act(async () => sessionKeepalive.destroy());
  // An hour is more than twice the limit, so a timer left running would have shown the warning.
  await wait(60 * MINUTE);
  expect(isShown()).toBe(false);
});
