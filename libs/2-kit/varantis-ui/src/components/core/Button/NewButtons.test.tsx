/*
 * Pins the guard of `NewButtons` at its edge, which needs jest's fake timers: a press after 399 ms
 * is swallowed, and one made a millisecond later counts.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Button } from './Button';
import { NewButtons } from './NewButtons';

it('takes no press that may be meant for what was there before', () => {
  const onPress = jest.fn();
  render(
    <NewButtons>
      <Button text="Confirm" onPress={onPress} />
    </NewButtons>,
  );
  const press = () => fireEvent.press(screen.getByText('Confirm'));
  act(() => jest.advanceTimersByTime(399));
  press();
  expect(onPress).not.toHaveBeenCalled();
  act(() => jest.advanceTimersByTime(1));
  press();
  expect(onPress).toHaveBeenCalledTimes(1);
});
