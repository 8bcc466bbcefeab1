/*
 * Renders three promotions and presses one, to check that a banner is found by its accessible name
 * and reported by its id.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import { PromotionCarouselComponent } from './PromotionCarousel';

// Replaces the whole module with a focus hook that answers true, so rendering needs no navigator.
jest.mock('expo-router', () => ({ useIsFocused: () => true }));

it('names each banner, and reports the pressed one by its id', () => {
  const onItemPress = jest.fn();
  // The ids follow the index, so "Lossback" is p2.
  const items = ['Spins', 'Match', 'Lossback'].map((title, index) => ({ id: `p${index}`, title, banner: '' }));
  render(<PromotionCarouselComponent items={items} onItemPress={onItemPress} />);
  fireEvent.press(screen.getByRole('button', { name: 'Lossback' }));
  // Comparing all calls also proves that there was one press report, with the id as its sole
  // argument.
  expect(onItemPress.mock.calls).toEqual([['p2']]);
});
