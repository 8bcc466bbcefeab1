/*
 * Switches the flag off, on and off again, and checks that an update is applied once and that the
 * watch is stopped when the flag goes off.
 */
import { render } from '@testing-library/react-native';
import { UpdatesManager } from '@varantis/core-updates';
import { ForegroundUpdatesBootstrap } from './ForegroundUpdatesBootstrap';

/**
 * Jest lifts the mock above the imports, and its factory may use an outer variable only if the
 * name starts with "mock".
 */
let mockIsOn = false;
jest.mock('@varantis/feature-flags', () => ({
  ...jest.requireActual('@varantis/feature-flags'),
  useOtaForegroundUpdateFlag: () => mockIsOn,
}));

it('looks for updates only while the flag is on', () => {
  const stop = jest.fn();
  const apply = jest.spyOn(UpdatesManager, 'applyUpdateIfAvailable');
  jest.spyOn(UpdatesManager, 'startForegroundUpdates').mockReturnValue(stop);
  const { rerender } = render(<ForegroundUpdatesBootstrap />);
  // The counts are running totals, not calls per step: applied stays at 1 in the last check
  // because nothing new was applied.
  const callsWith = (isOn: boolean) => {
    mockIsOn = isOn;
    rerender(<ForegroundUpdatesBootstrap />);
    return { applied: apply.mock.calls.length, stopped: stop.mock.calls.length };
  };
  expect(callsWith(false)).toEqual({ applied: 0, stopped: 0 });
  expect(callsWith(true)).toEqual({ applied: 1, stopped: 0 });
  expect(callsWith(false)).toEqual({ applied: 1, stopped: 1 });
});
