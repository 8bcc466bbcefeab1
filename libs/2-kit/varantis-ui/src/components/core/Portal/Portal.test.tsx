/*
 * Checks the path from a portal's effects through the host's registry to the drawn layers. The
 * host draws in a microtask after the portals have registered, so the tests wait with an empty
 * async `act` before they look at the layers. A profiler around the host counts the drawings.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Profiler } from 'react';
import { Text } from 'react-native';
import { Portal } from './Portal';
import { usePortalAvailable } from './PortalContext';
import { PortalHost } from './PortalHost';

function Available() {
  return <Text>{usePortalAvailable() ? 'host' : 'no host'}</Text>;
}

/**
 * Lists the texts in tree order, which is the order in which the layers are stacked.
 */
const shown = () => screen.getAllByTestId('content').map((node) => node.props.children);

function Screen({ first, showFirst = true, onRender }: { first: string; showFirst?: boolean; onRender: () => void }) {
  return (
    <Profiler id="host" onRender={onRender}>
      <PortalHost>
        {showFirst && (
          <Portal>
            <Text testID="content">{first}</Text>
          </Portal>
        )}
        <Portal>
          <Text testID="content">second</Text>
        </Portal>
        <Available />
      </PortalHost>
    </Profiler>
  );
}

it('stacks portals in order, keeps a layer in place when it changes, and drops it when it goes', async () => {
  const onRender = jest.fn();
  render(<Screen first="first" onRender={onRender} />);
  // The first pass draws no layers: the portals register in effects, and their content waits for
  // the microtask.
  expect(onRender).toHaveBeenCalledTimes(1);
  await act(async () => {});
  // Two portals, one drawing.
  expect(onRender).toHaveBeenCalledTimes(2);
  expect(shown()).toEqual(['first', 'second']);
  expect(screen.getByText('host')).toBeTruthy();

  // The portal keeps its key, and setting an existing key in a Map leaves its position alone, so
  // the changed layer stays first.
  screen.rerender(<Screen first="changed" onRender={onRender} />);
  await act(async () => {});
  expect(shown()).toEqual(['changed', 'second']);

  // Unmounting the first portal removes its key, and the second moves up without registering under
  // a new one.
  screen.rerender(<Screen first="" showFirst={false} onRender={onRender} />);
  await act(async () => {});
  expect(shown()).toEqual(['second']);
});

it('shows nothing without a host', () => {
  render(
    <>
      <Portal>
        <Text>lost</Text>
      </Portal>
      <Available />
    </>,
  );
  expect(screen.queryByText('lost')).toBeNull();
  expect(screen.getByText('no host')).toBeTruthy();
});
