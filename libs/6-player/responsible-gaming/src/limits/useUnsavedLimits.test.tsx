/*
 * Drives the hook through a real limits view against a sandbox platform. A small frame publishes
 * the hook's current way back into a module variable after each render, so the test can read it
 * from outside. Signing in and loading come first, as the field to type in appears with the loaded
 * form.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { authService, PamAuthAdapter } from '@varantis/core-auth';
import { hydratePersistedJurisdiction } from '@varantis/core-jurisdiction';
import { createTestPlatform } from '../../../../../sandbox/testPlatform';
import { GamingLimitsView } from './GamingLimitsView';
import { useUnsavedLimits } from './useUnsavedLimits';

const frame: { back: (() => void) | null } = { back: null };

function Frame({ isShown }: { isShown: boolean }) {
  const { onScreenChange, back } = useUnsavedLimits(() => {});
  frame.back = back;
  return isShown && <GamingLimitsView onScreenChange={onScreenChange} />;
}

it('leads back to the form only while the limits are there, so that nobody is held by a page that failed', async () => {
  // Real immediates let promises settle while timers stand on the fake clock.
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });
  jest.spyOn(globalThis, 'fetch').mockImplementation(createTestPlatform().fetch);
  await hydratePersistedJurisdiction();
  await authService.init(new PamAuthAdapter());
  await act(async () => void (await authService.login({ username: 'vera@sandbox.test', password: 'Sandbox1!' })));
  const client = new QueryClient();
  const draw = (isShown: boolean) => (
    <QueryClientProvider client={client}>
      <Frame isShown={isShown} />
    </QueryClientProvider>
  );
  const { rerender } = render(draw(true));
  await act(async () => {
    // Each turn moves the clock by 1 ms, then yields once for pending answers.
    for (let turn = 0; turn < 40; turn += 1) {
      await jest.advanceTimersByTimeAsync(1);
      await new Promise<void>((resolve) => setImmediate(resolve));
    }
  });
  expect(frame.back).toBeNull();
  fireEvent.changeText(screen.getAllByPlaceholderText('No Limit')[0]!, '50');
  expect(frame.back).not.toBeNull();
  // The frame stays mounted and keeps the hook's state, so the way back clears through what the
  // view reports on leaving.
  rerender(draw(false));
  expect(frame.back).toBeNull();
});
