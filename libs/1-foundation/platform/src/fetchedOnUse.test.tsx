/*
 * Draws a component whose first load fails and whose second succeeds, with a boundary around it
 * that shows which of the two the mount got.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Component, type ComponentType, type ReactNode } from 'react';
import { Text, View as Page } from 'react-native';
import { fetchedOnUse } from './fetchedOnUse';

class Boundary extends Component<{ children: ReactNode }, { hasFailed: boolean }> {
  state = { hasFailed: false };
  static getDerivedStateFromError = () => ({ hasFailed: true });
  render() {
    return this.state.hasFailed ? <Text>failed</Text> : this.props.children;
  }
}

test('an error boundary gets a failed download, and the next mount is another try', async () => {
  // React also logs errors that a boundary catches.
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const load = jest
    .fn<Promise<ComponentType>, []>()
    .mockRejectedValueOnce(new Error('offline'))
    .mockResolvedValue(() => <Text>there</Text>);
  const View = fetchedOnUse(load, <Text>wait</Text>, 'throw');
  // A new key makes React drop the old boundary, whose `hasFailed` never turns false again, and
  // mount `View` afresh.
  const draw = (key: number) => (
    <Page>
      <Boundary key={key}>
        <View />
      </Boundary>
    </Page>
  );
  render(draw(1));
  expect(screen.getByText('wait')).toBeTruthy();
  // No time has to pass: this lets the rejected promise settle, and `act` applies the state it
  // sets.
  await act(() => jest.advanceTimersByTimeAsync(0));
  expect(screen.getByText('failed')).toBeTruthy();
  screen.rerender(draw(2));
  await act(() => jest.advanceTimersByTimeAsync(0));
  expect(screen.getByText('there')).toBeTruthy();
});
