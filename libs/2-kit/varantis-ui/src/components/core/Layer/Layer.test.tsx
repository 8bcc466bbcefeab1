/*
 * Checks which layers may be on screen together, by switching them on and off within one tree.
 */
import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Layer } from './Layer';

const Layers = ({ cashier = false, notice = false, chat = false }) => (
  <>
    {cashier && (
      <Layer active zIndex={10000}>
        <Text>Cashier</Text>
        <Layer active>
          <Text>Its own question</Text>
        </Layer>
      </Layer>
    )}
    {notice && (
      <Layer active>
        <Text>Notice</Text>
      </Layer>
    )}
    {chat && (
      <Layer active zIndex="top">
        <Text>Chat</Text>
      </Layer>
    )}
  </>
);

test('a layer never comes over a higher one, unless it was opened from inside it', () => {
  render(<Layers cashier />);
  // The notice asks for no height, so it waits below the cashier's 10000. The question asks for
  // none either, but shows because it sits inside the cashier.
  screen.rerender(<Layers cashier notice />);
  expect(screen.getByText('Its own question')).toBeOnTheScreen();
  expect(screen.queryByText('Notice')).toBeNull();

  screen.rerender(<Layers notice />);
  expect(screen.getByText('Notice')).toBeOnTheScreen();

  // Here the notice is already open when the cashier comes, and it has to stay.
  screen.rerender(<Layers cashier notice />);
  expect(screen.getByText('Cashier')).toBeOnTheScreen();
  expect(screen.getByText('Notice')).toBeOnTheScreen();
});

test('a layer for the top comes over a higher one, and holds nothing back when it opens alone', () => {
  render(<Layers cashier />);
  screen.rerender(<Layers cashier chat />);
  expect(screen.getByText('Chat')).toBeOnTheScreen();

  // Closing everything first lets the chat open alone; its 'top' must not keep back the notice
  // that follows.
  screen.rerender(<Layers />);
  screen.rerender(<Layers chat />);
  screen.rerender(<Layers chat notice />);
  expect(screen.getByText('Notice')).toBeOnTheScreen();
});
