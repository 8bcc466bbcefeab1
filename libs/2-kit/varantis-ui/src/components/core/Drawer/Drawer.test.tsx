/*
 * Drives a rendered Drawer as a player and an owner would and checks what the owner is told.
 * Movement takes time, so a test acts, lets fake time run with `pass`, and then reads the mocks,
 * the screen or the handle. The cases part two kinds of callback: onStateChange names the stops
 * where the drawer came to rest, whoever moved it, while onOpenChange and onClose speak of the
 * player's moves alone.
 */
import { createRef, useState } from 'react';
import { Text } from 'react-native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { State } from 'react-native-gesture-handler';
import { fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils';
import { Drawer } from './Drawer';
import type { DrawerHandleMethods, DrawerProps } from './types';

/**
 * Time runs inside act, so what a settled drawer sets is drawn, and its effects have run, before
 * the next line. A move ordered from a report starts in such an effect, which is why some tests
 * pass time twice.
 */
const pass = (time: number) => act(() => void jest.advanceTimersByTime(time));

/**
 * A slow drag: the velocity stays 0, so distance alone decides the stop, and a negative distance
 * goes up. The third event names no state and counts as a further ACTIVE update at the full
 * distance.
 */
const drag = (translationY: number) =>
  act(() =>
    fireGestureHandler(getByGestureTestId('drawer-drag'), [
      { state: State.BEGAN, translationY: 0, velocityY: 0 },
      { state: State.ACTIVE, translationY: translationY / 2, velocityY: 0 },
      { translationY, velocityY: 0 },
      { state: State.END, translationY, velocityY: 0 },
    ]),
  );

test('a drawer without an owner rests at its strip and names each stop it takes', () => {
  const onStateChange = jest.fn();
  const onOpenChange = jest.fn();
  const ref = createRef<DrawerHandleMethods>();
  render(
    <Drawer
      ref={ref}
      closedValue={56}
      openValue={500}
      disableSheet
      onStateChange={onStateChange}
      onOpenChange={onOpenChange}
    >
      <Text>Quick bet</Text>
    </Drawer>,
  );
  pass(1000);
  expect(screen.getByText('Quick bet')).toBeTruthy();
  // Both drags, 40 up and 20 down, go beyond the dead zone of 5 in chooseStop, so the drawer moves
  // one stop on each time.
  drag(-40);
  pass(1500);
  drag(20);
  pass(1500);
  // The first "closed" is the stop it started at. Nobody opened or closed anything for it, so
  // onOpenChange has no entry to match.
  expect(onStateChange.mock.calls.flat()).toEqual(['closed', 'open', 'closed']);
  expect(onOpenChange.mock.calls.flat()).toEqual([true, false]);

  act(() => ref.current?.snapTo('nowhere'));
  expect(ref.current?.getState()).toBe('closed');
  act(() => ref.current?.open());
  expect([ref.current?.getState(), ref.current?.getSnapIndex(), ref.current?.isClosed()]).toEqual(['open', 1, false]);
});

test('an owner may send the drawer back from inside its report', () => {
  const ref = createRef<DrawerHandleMethods>();
  const reports: string[] = [];
  const onClose = jest.fn();
  const onOpenChange = jest.fn();
  render(
    <Drawer
      ref={ref}
      closedValue={56}
      openValue={500}
      {...{ onClose, onOpenChange }}
      onStateChange={(state) => {
        reports.push(state);
        // The handle has to work before the drawer is drawn again: useDrawer compares the name
        // with a ref, as its state would still be that of the last render.
        if (state !== 'closed') ref.current?.snapTo('closed');
      }}
    />,
  );
  pass(1000);
  drag(-40);
  pass(1500);
  // The first pass ends with the drawer open and sent back; this one lets it arrive.
  pass(1500);
  expect(reports).toEqual(['closed', 'open', 'closed']);
  expect(ref.current?.isClosed()).toBe(true);
  // The single true stems from the drag. The way back by snapTo is the owner's own.
  expect(onOpenChange.mock.calls).toEqual([[true]]);
  expect(onClose).not.toHaveBeenCalled();
});

test('the end of a drag is told at once, the stop only when the drawer rests there', () => {
  const onStateChange = jest.fn();
  const onDragEnd = jest.fn();
  render(<Drawer closedValue={56} openValue={500} {...{ onStateChange, onDragEnd }} />);
  pass(1000);
  onStateChange.mockClear();
  drag(-40);
  pass(100);
  expect(onDragEnd.mock.calls).toEqual([[-40, 0]]);
  expect(onStateChange).not.toHaveBeenCalled();
  pass(500);
  expect(onStateChange.mock.calls).toEqual([['open']]);
});

test.each<[string, (handle: DrawerHandleMethods | null, close: () => void) => void]>([
  ['open', (_handle, close) => close()],
  ['snapTo', (handle) => act(() => handle?.snapTo('closed'))],
])('a drawer that its owner closes by %s leaves, and is not taken for dismissed', (_way, closeBy) => {
  const ref = createRef<DrawerHandleMethods>();
  const told = { onClose: jest.fn(), onOpenChange: jest.fn(), onStateChange: jest.fn() };
  const drawer = (open: boolean) => <Drawer ref={ref} open={open} openValue={300} title="Terms" {...told} />;
  render(drawer(true));
  pass(1000);
  // In the snapTo case `open` stays true, yet the drawer leaves for good, because no player
  // dismissed it.
  closeBy(ref.current, () => screen.rerender(drawer(false)));
  // The index changes when a stop is taken, before the drawer has moved.
  expect(ref.current?.getSnapIndex()).toBe(0);
  pass(1000);
  pass(1000);
  expect(screen.queryByText('Terms')).toBeNull();
  expect(told.onStateChange.mock.calls.flat()).toEqual(['open', 'closed']);
  expect([...told.onClose.mock.calls, ...told.onOpenChange.mock.calls]).toEqual([]);
});

/**
 * Holds `open` as a page would. Its `open` and onOpenChange come after the spread, so a test's
 * callback is called from within instead of replacing the one that sets the state. With `keep` the
 * request is ignored and `open` stays true.
 */
function Owner({ keep, ...props }: DrawerProps & { keep?: boolean }) {
  const [open, setOpen] = useState(false);
  return (
    <>
      <Text onPress={() => setOpen(true)}>show</Text>
      <Drawer
        openValue={300}
        {...props}
        open={open}
        onOpenChange={(next) => {
          props.onOpenChange?.(next);
          if (!keep) setOpen(next);
        }}
      >
        <Text>Terms</Text>
      </Drawer>
    </>
  );
}

// The ways are functions because nothing can be found before the render. "Close" has to match the
// whole label, so it does not find "Close drawer" too.
test.each([
  ['its close control', () => fireEvent.press(screen.getByLabelText('Close'))],
  ['its backdrop', () => fireEvent.press(screen.getByLabelText('Close drawer'))],
  ['a drag', () => drag(60)],
])('an owned drawer shows nothing until it is opened, and leaves by %s with one report', (_way, leave) => {
  const onOpenChange = jest.fn();
  const onClose = jest.fn();
  const onStateChange = jest.fn();
  render(<Owner showClose {...{ onOpenChange, onClose, onStateChange }} />);
  expect(screen.queryByText('Terms')).toBeNull();
  expect(onStateChange).not.toHaveBeenCalled();
  fireEvent.press(screen.getByText('show'));
  pass(1500);
  expect(screen.getByText('Terms')).toBeTruthy();
  leave();
  pass(50);
  pass(1000);
  expect(screen.queryByText('Terms')).toBeNull();
  // The owner answers with `open` false, which finds the drawer already at "closed" and so starts
  // no second closing.
  expect(onOpenChange.mock.calls).toEqual([[false]]);
  expect(onClose).toHaveBeenCalledTimes(1);
  expect(onStateChange.mock.calls.flat()).toEqual(['open', 'closed']);
});

test('an owner that keeps the drawer open gets it back', () => {
  const onStateChange = jest.fn();
  render(<Owner keep showClose onStateChange={onStateChange} />);
  fireEvent.press(screen.getByText('show'));
  pass(1500);
  fireEvent.press(screen.getByLabelText('Close'));
  // `open` does not change here, so no effect on it can help: a timer that useDrawer starts at the
  // closed stop brings the drawer back.
  pass(1000);
  pass(1000);
  expect(onStateChange.mock.calls.flat()).toEqual(['open', 'closed', 'open']);
});
