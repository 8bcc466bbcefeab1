/*
 * Follows one namespace through the login pieces: created in the dialog, found in the history,
 * switched off and on by picks, and removed after confirmation. The dialog and the separately
 * rendered hook work on the same store, so what one does shows up in the other.
 */
import { setSettingsForTests } from '@varantis/core-buildtime-config';
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { TempSbkModal } from '../modal/TempSbkModal';
import { tempSbk$ } from '../store/tempSbkStore';
import { CreateTempSBKButton } from './CreateTempSBKButton';
import { useTempSbkEnhancement } from './useTempSbkEnhancement';

beforeEach(() => {
  setSettingsForTests({ edition: 'varantis-sportsbook', runtimeEnv: 'test' });
  // Activation also sends a health check; this answer keeps the test off the network, and the line
  // below silences the message of success.
  globalThis.fetch = jest.fn(async () => ({ ok: true, status: 200 }) as Response);
  jest.spyOn(console, 'info').mockImplementation(() => {});
});
afterAll(() => setSettingsForTests());

/**
 * The button and the dialog share no props. The visibility flag alone connects them.
 */
function LoginRow() {
  const { handleCreateSubmit } = useTempSbkEnhancement();
  return (
    <>
      <CreateTempSBKButton />
      <TempSbkModal onSubmit={handleCreateSubmit} />
    </>
  );
}

test('a namespace is created, switched off by another pick, switched on from the history and removed', () => {
  render(<LoginRow />);
  fireEvent.press(screen.getByText('Create TempSBK'));
  fireEvent.changeText(screen.getByLabelText('Namespace'), 'a_b');
  expect(screen.getByText(/must start and end with/)).toBeTruthy();
  fireEvent.changeText(screen.getByLabelText('Namespace'), 'abc');
  fireEvent.press(screen.getByLabelText('Select region'));
  fireEvent.press(screen.getByLabelText('Select New Jersey'));
  fireEvent.press(screen.getByText('Create'));
  act(() => jest.advanceTimersByTime(1000));
  expect(screen.queryByLabelText('Namespace')).toBeNull();

  const { result } = renderHook(() => useTempSbkEnhancement());
  const [item] = result.current.historyItems;
  // The test environment has the suffix gpt, so namespace abc and region nj become abc-gpt-nj.
  expect(item).toMatchObject({ key: 'history-abc-gpt-nj', code: 'nj', label: '⏱ abc-gpt-nj' });
  expect(result.current.selectedKey).toBe('history-abc-gpt-nj');
  // The key 'pa' lacks the history prefix, so this pick switches the namespace off; its entry
  // stays and can be picked again below.
  act(() => result.current.handleSelect('pa', { key: 'pa' }));
  expect(result.current.selectedKey).toBeUndefined();
  act(() => result.current.handleSelect('nj', item));
  expect(result.current.selectedKey).toBe('history-abc-gpt-nj');

  const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
  result.current.handleRemoveHistory('abc-gpt-nj');
  expect(alert).toHaveBeenCalledWith(
    'Remove TempSBK',
    'Are you sure you want to remove "abc-gpt-nj" from history?',
    expect.anything(),
  );
  // The mocked alert presses nothing by itself. Index 1 in its button list is Remove, after
  // Cancel.
  act(() => alert.mock.calls[0]?.[2]?.[1]?.onPress?.());
  expect(tempSbk$.history.peek()).toEqual([]);
});
