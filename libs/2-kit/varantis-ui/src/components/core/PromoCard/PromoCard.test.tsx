/*
 * Renders the card and checks what a user meets: the banner's label and ratio, which handler a
 * press reaches, and that loading hides the content. The order of the actions is tested directly
 * on orderActions, without rendering.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet, View } from 'react-native';
import { PromoCard } from './PromoCard';
import { orderActions } from './PromoCardCTA';
import type { PromoCardAction } from './PromoCardCTA';

const ratioOf = (label: string) => StyleSheet.flatten(screen.getByLabelText(label).props.style).aspectRatio;

// Without a given ratio or alt text, the banner falls back to 1.85 and a generic label.
test('a ready banner is announced and keeps its ratio', () => {
  const { rerender } = render(<PromoCard imageFallback={<View />} imageAspectRatio={1.5} imageAlt="Offer" />);
  expect(ratioOf('Offer')).toBe(1.5);
  rerender(<PromoCard imageFallback={<View />} />);
  expect(ratioOf('Promotional image')).toBe(1.85);
});

const actions: PromoCardAction[] = [
  { text: 'Go' },
  { text: 'More Info', type: 'tertiary' },
  { text: 'Later', type: 'minimal' },
];

// 'minimal' is in neither order list, so its place is -1 and it comes first in both layouts.
test.each([
  ['inline', ['Later', 'More Info', 'Go']],
  ['stacked', ['Later', 'Go', 'More Info']],
] as const)('the %s order of actions', (layout, order) => {
  expect(orderActions(actions, layout).map(({ text }) => text)).toEqual(order);
  // Sorting must leave the caller's array as it was.
  expect(actions[0]?.text).toBe('Go');
});

test('a press on the card and one on its action are told apart', () => {
  const onClick = jest.fn();
  const onAction = jest.fn();
  render(
    <PromoCard
      testID="card"
      title="Offer"
      showTitle={false}
      description="Text"
      onClick={onClick}
      ctas={[{ text: 'Opt In', onClick: onAction }]}
    />,
  );
  expect(screen.queryByText('Offer')).toBeNull();
  // The button is found by its text, which doubles as its accessibility label.
  fireEvent.press(screen.getByLabelText('Opt In'));
  expect([onAction.mock.calls.length, onClick.mock.calls.length]).toEqual([1, 0]);
  fireEvent.press(screen.getByText('Text'));
  // Still one call in total, so the earlier press on the action added none.
  expect(onClick).toHaveBeenCalledTimes(1);
});

test('a loading card shows no content', () => {
  render(<PromoCard skeleton title="Offer" imageAspectRatio={1.5} />);
  expect(screen.queryByText('Offer')).toBeNull();
});
