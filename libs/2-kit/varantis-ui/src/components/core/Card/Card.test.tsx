/*
 * Checks how a card treats its children, its head and its open state, and what a stack of cards
 * lets in. The first test calls the sorting function directly; the others render and look at what
 * can be found on the screen. Closing runs on a timer, so the collapse test has to move the clock
 * itself.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text, View } from 'react-native';
import { Cardstack } from '../Cardstack/Cardstack';
import { Card } from './Card';
import { sortCardSlots } from './sortCardSlots';

const Price = () => <Text>price</Text>;
Price.displayName = 'Price';
const OwnSubHeader = () => <Text>own</Text>;
// Without the dot this is the name of a slot, which is enough to be sorted as one; the component
// carries no slot marker.
OwnSubHeader.displayName = 'Card.SubHeader';

test('children are sorted into the parts of the card', () => {
  const sorted = sortCardSlots({
    restrictTo: ['Price'],
    headerBg: 'bg-base',
    children: [
      <Card.Header key="1" onPress={() => {}}>
        one
      </Card.Header>,
      <Card.Header key="2">two</Card.Header>,
      'text',
      7,
      '',
      false,
      <>
        <Card.Footer>wrapped</Card.Footer>
      </>,
      <OwnSubHeader key="3" />,
      [<Price key="4" />, <View key="5" />],
    ],
  });
  // The second header has replaced the first one, press handler included.
  expect(sorted.header?.props).toMatchObject({ children: 'two', onPress: undefined, bg: 'bg-base' });
  expect(sorted.subHeader?.type).toBe(OwnSubHeader);
  // Fragments are not opened, so a footer inside one is not found.
  expect(sorted.footer).toBeUndefined();
  // The string and `Price` remain. The number, the empty string and `false` are dropped, and
  // `restrictTo` keeps out the fragment and the view.
  expect(sorted.body).toHaveLength(2);
});

test('a header slot wins over the built-in head, and nothing is no header', () => {
  const { rerender } = render(
    <Card title="Built in">
      <Card.Header>
        <Text>Slot</Text>
      </Card.Header>
    </Card>,
  );
  expect(screen.queryByText('Built in')).toBeNull();
  rerender(<Card title="Built in" />);
  expect(screen.getByText('Built in')).toBeOnTheScreen();
  // Nothing can be toggled here, so the head is a plain view and not a button.
  expect(screen.queryByRole('button')).toBeNull();
});

test('a press on the head closes a collapsible card, whose content leaves the accessibility tree', () => {
  render(
    <Card collapsible title="Points">
      <Text>body</Text>
    </Card>,
  );
  expect(screen.getByRole('button', { name: 'Points', expanded: true })).toBeOnTheScreen();
  fireEvent.press(screen.getByRole('button'));
  expect(screen.getByRole('button', { expanded: false })).toBeOnTheScreen();
  // Content leaves the tree only when the 200 ms of the closing animation have passed; until then
  // it is still fading.
  act(() => jest.advanceTimersByTime(200));
  expect(screen.queryByText('body')).toBeNull();
  fireEvent.press(screen.getByRole('button'));
  expect(screen.getByText('body')).toBeOnTheScreen();
});

// A `maxHeight` of 0 counts as none, so this renders the simple card, and `initiallyOpen` is
// overruled because there is no way to toggle.
test('a card that cannot be opened never hides its content', () => {
  render(
    <Card initiallyOpen={false} maxHeight={0}>
      <Text>body</Text>
    </Card>,
  );
  expect(screen.getByText('body')).toBeOnTheScreen();
});

test('a stack takes cards and what it is told, nothing else', () => {
  render(
    <Cardstack restrictTo={['Price']}>
      <Card>
        <Text>card</Text>
      </Card>
      <Price />
      <View>
        <Text>view</Text>
      </View>
    </Cardstack>,
  );
  // Cards get in without being listed, `Price` because it is listed, and the view not at all.
  expect([screen.queryByText('card'), screen.queryByText('price'), screen.queryByText('view')].map(Boolean)).toEqual([
    true,
    true,
    false,
  ]);
});
