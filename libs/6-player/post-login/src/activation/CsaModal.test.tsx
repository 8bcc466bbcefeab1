/*
 * Renders the window and drives it through picks of a state, the way a player would. Picking the
 * same state twice must leave the offer as it is, and after the player has chosen to stay, another
 * pick must open the window with the new state's name.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { setSettingsForTests } from '@varantis/core-buildtime-config';
import { getCurrentJurisdiction, setCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { CsaModal } from './CsaModal';
import { csa$ } from './csaStore';
import { followPick } from './followPick';

afterAll(() => setSettingsForTests());

it('offers the state that was picked last, and a second press changes nothing', async () => {
  setSettingsForTests({ edition: 'varantis-sportsbook' });
  setCurrentJurisdiction('nj');
  render(<CsaModal />);
  // The asynchronous act lets the store updates and renders that follow a pick settle before the
  // next expectation.
  const pick = (state: string) => act(async () => followPick(state));

  await pick('pa');
  expect(screen.getByText(/WELCOME TO PENNSYLVANIA!/)).toBeTruthy();
  await pick('pa');
  // An offer alone moves nobody: the current jurisdiction is still the one set at the start.
  expect(getCurrentJurisdiction()?.jurisdictionCode).toBe('nj');

  fireEvent.press(screen.getByTestId('csa-stay-button'));
  expect(csa$.visible.peek()).toBe(false);
  await pick('ny');
  expect(screen.getByText(/WELCOME TO NEW YORK!/)).toBeTruthy();
});
