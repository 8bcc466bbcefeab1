/*
 * Taps the anchor and checks both what appears and which events the caller hears, first with the
 * tooltip keeping its own state, then with the caller in charge.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Tooltip } from './Tooltip';
import type { TooltipProps } from './useTooltip';

const draw = (props: TooltipProps) => (
  <Tooltip id="odds" title="Boosted" {...props}>
    <Text>anchor</Text>
  </Tooltip>
);
const tap = () => fireEvent.press(screen.getByText('anchor'));

it('opens and closes by itself, and closes after an action', () => {
  const told: string[] = [];
  const note = (what: string) => (event: { id?: string }) => void told.push(`${what} ${event.id}`);
  render(
    draw({ primaryCtaText: 'Got it', onOpen: note('open'), onClose: note('close'), onPrimaryCtaClick: note('action') }),
  );
  tap();
  expect(screen.getByText('Boosted')).toBeTruthy();
  tap();
  expect(screen.queryByText('Boosted')).toBeNull();
  tap();
  fireEvent.press(screen.getByText('Got it'));
  expect(screen.queryByText('Boosted')).toBeNull();
  // An action is told before the close that it brings about, and each event carries the tooltip's
  // `id`.
  expect(told).toEqual(['open odds', 'close odds', 'open odds', 'action odds', 'close odds']);
});

it('leaves a controlled tooltip to its caller, and goes on from there once let go', () => {
  const onOpen = jest.fn();
  render(draw({ isOpen: false, onOpen }));
  tap();
  // The tap is told as a wish to open, yet `isOpen: false` keeps the bubble away.
  expect(onOpen).toHaveBeenCalledTimes(1);
  expect(screen.queryByText('Boosted')).toBeNull();
  screen.rerender(draw({ isOpen: true }));
  expect(screen.getByText('Boosted')).toBeTruthy();
  // With `isOpen` gone the tooltip stays open, as its caller last had it.
  screen.rerender(draw({}));
  expect(screen.getByText('Boosted')).toBeTruthy();
});
