/*
 * Checks that the game's name stands in for a failed picture, and that a tile reused for another
 * game forgets the failure.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Image } from 'expo-image';

import { CasinoGameTile } from './CasinoGameTile';
import type { CasinoGameTileProps } from './types';

// CasinoTileImage asks for the screen's focus, and there is no navigator here.
jest.mock('expo-router', () => ({ useIsFocused: () => true }));

const tileOf = (id: string): CasinoGameTileProps => ({
  id,
  title: `Game ${id}`,
  background: { type: 'image', url: `https://pictures.test/${id}.png` },
  onPress: () => {},
});

it('names a game without a picture, and tries again when a list brings it back', () => {
  render(<CasinoGameTile {...tileOf('a')} />);
  // Without a fallback address, the first error already reaches the tile.
  fireEvent(screen.UNSAFE_getByType(Image), 'error', { error: 'offline' });
  expect(screen.getByText('Game a')).toBeOnTheScreen();
  for (const id of ['b', 'a']) {
    screen.rerender(<CasinoGameTile {...tileOf(id)} />);
    expect(screen.queryByText(/^Game/)).toBeNull();
  }
});
