/*
 * Checks how an overlay opens, closes and asks to be closed, by moving timers forward step by
 * step. Most cases run through `Owner`, which keeps the open state as a screen would and can
 * refuse a request to close. The overlay only reports what the player wants; whether it goes is up
 * to its owner. The later tests cover swipes, the system's back and the content.
 */
import { useState } from 'react';
// oxlint-disable-next-line controls/no-raw-modal -- the system's back reaches the window alone
import { Modal, Text } from 'react-native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { State } from 'react-native-gesture-handler';
import { fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils';
import { Overlay } from './Overlay';
import type { OverlayProps } from './types';

/**
 * Needs Jest's fake timers. `act` applies the state updates that the timers cause before the next
 * check.
 */
const pass = (time: number) => act(() => void jest.advanceTimersByTime(time));

/** An owner that closes on request, unless told to keep the overlay. */
function Owner({ keep = false, onOpenChange, ...props }: Partial<OverlayProps> & { keep?: boolean }) {
  const [open, setOpen] = useState(true);
  return (
    <>
      <Text onPress={() => setOpen(true)}>reopen</Text>
      <Text onPress={() => setOpen(false)}>owner closes</Text>
      <Overlay
        content={{ title: 'Title', body: 'Body' }}
        {...props}
        open={open}
        onOpenChange={(next) => {
          onOpenChange?.(next);
          // With `keep` the request is heard, but `open` stays true.
          if (!keep) setOpen(next);
        }}
      />
    </>
  );
}

const press = (name: string) => fireEvent.press(screen.getByLabelText(name));
const pressText = (text: string) => fireEvent.press(screen.getByText(text));

describe('life of an overlay', () => {
  // The two times add up: a half-sheet is present after 150 ms and gone by 270, a modal is present
  // after 250 and gone by 370.
  test.each([
    ['half-sheet', 150, 120],
    ['modal', 250, 120],
  ] as const)('a %s is still there %p ms after its close control and gone soon after', (type, there, rest) => {
    const onOpenChange = jest.fn();
    render(<Owner type={type} onOpenChange={onOpenChange} />);
    pass(400);
    press('Close');
    // The second press falls into the fade-out and must not be reported again.
    press('Close');
    expect(onOpenChange.mock.calls).toEqual([[false]]);
    pass(there);
    expect(screen.queryByText('Title')).toBeTruthy();
    pass(rest);
    expect(screen.queryByText('Title')).toBeNull();
    expect(onOpenChange).toHaveBeenCalledTimes(1);
  });

  test('opened again in mid fade-out it stays open', () => {
    render(<Owner />);
    pass(400);
    press('Close');
    // 100 ms lie within the fade-out of either type timed above. The 1000 ms after reopening are
    // long enough to reveal a removal left over from the first close.
    pass(100);
    pressText('reopen');
    pass(1000);
    expect(screen.queryByText('Title')).toBeTruthy();
  });

  // `onOpenChange` carries requests from the overlay, so a change that the owner makes itself must
  // not come back as one.
  test('an owner that closes hears nothing', () => {
    const onOpenChange = jest.fn();
    render(<Owner onOpenChange={onOpenChange} />);
    pass(400);
    pressText('owner closes');
    pass(400);
    expect(screen.queryByText('Title')).toBeNull();
    expect(onOpenChange).not.toHaveBeenCalled();
  });

  test('a press beside it closes it, but not the second tap of the double tap that has opened it', () => {
    const onOpenChange = jest.fn();
    render(<Owner dataQa="notice" onOpenChange={onOpenChange} />);
    // A press 150 ms after opening is ignored; after 150 + 250 = 400 ms the same press counts.
    pass(150);
    fireEvent.press(screen.getByTestId('notice-backdrop'));
    expect(onOpenChange).not.toHaveBeenCalled();
    pass(250);
    fireEvent.press(screen.getByTestId('notice-backdrop'));
    expect(onOpenChange.mock.calls).toEqual([[false]]);
  });

  test('stayOpen leaves the player no way out', () => {
    const onOpenChange = jest.fn();
    // `showClose` is passed as well, to show that `stayOpen` wins over it.
    render(<Owner stayOpen showClose dataQa="notice" onOpenChange={onOpenChange} />);
    pass(400);
    expect(screen.queryByLabelText('Close')).toBeNull();
    fireEvent.press(screen.getByTestId('notice-backdrop'));
    expect(onOpenChange).not.toHaveBeenCalled();
  });
});

describe('swipe of a half-sheet', () => {
  const swipe = (translationY: number, velocityY: number) => {
    fireGestureHandler(getByGestureTestId('overlay-swipe'), [
      { state: State.BEGAN, translationY: 0 },
      { state: State.ACTIVE, translationY: translationY / 2, velocityY },
      { translationY, velocityY },
      { state: State.END, translationY, velocityY },
    ]);
  };

  // Distance and speed count together: 150 points close the sheet at 100 points a second, but not
  // at rest or when moving back up. At 800 points a second 60 points are enough, while a fast
  // swipe upwards does nothing.
  test.each([
    [150, 100, 1],
    [60, 800, 1],
    [150, 0, 0],
    [150, -50, 0],
    [-200, -900, 0],
  ])('%p points at %p points a second: %p reports', (translation, velocity, reports) => {
    const onOpenChange = jest.fn();
    render(<Owner type="half-sheet" onOpenChange={onOpenChange} />);
    pass(400);
    act(() => swipe(translation, velocity));
    // Time passes in two steps, so that a timer started by an effect at the end of the first can
    // run in the second.
    pass(250);
    pass(250);
    expect(onOpenChange).toHaveBeenCalledTimes(reports);
    // `Owner` obeys here, so one report means that the title is gone, and none that it is still
    // there.
    expect(Boolean(screen.queryByText('Title'))).toBe(reports === 0);
  });

  test('an owner that keeps the sheet gets it back into view', () => {
    const onOpenChange = jest.fn();
    render(<Owner keep type="half-sheet" dataQa="kept" onOpenChange={onOpenChange} />);
    pass(400);
    act(() => swipe(200, 900));
    pass(800);
    expect(screen.getByTestId('kept')).toBeTruthy();
    expect(onOpenChange).toHaveBeenCalledTimes(1);
    // The second swipe shows that the returned sheet still reacts and that its first report does
    // not block another.
    act(() => swipe(200, 900));
    pass(250);
    expect(onOpenChange).toHaveBeenCalledTimes(2);
  });
});

// The three renders go through the order of precedence. With `showBack` the system's back calls
// `onBack`, even under `stayOpen`; with `stayOpen` alone it does nothing; with neither it asks to
// close.
test("inside a step the system's back leads a step back, also where the overlay stays open", () => {
  const onBack = jest.fn();
  const onOpenChange = jest.fn();
  const step = { open: true, navTitle: 'Home address', onBack, onOpenChange };
  // The system's back arrives as the `onRequestClose` of React Native's `Modal`, so the event is
  // fired there and not on a visible control.
  const goBack = () => fireEvent(screen.UNSAFE_getByType(Modal), 'requestClose');
  const { rerender } = render(<Overlay {...step} stayOpen showBack />);
  goBack();
  expect(onBack).toHaveBeenCalledTimes(1);
  rerender(<Overlay {...step} stayOpen />);
  goBack();
  expect(onOpenChange).not.toHaveBeenCalled();
  rerender(<Overlay {...step} />);
  goBack();
  expect(onOpenChange.mock.calls).toEqual([[false]]);
  // `onBack` is still passed in the later renders, but without `showBack` it is not called again.
  expect(onBack).toHaveBeenCalledTimes(1);
});

test("what must be read is not closed by a system's back that was meant for what it covers", () => {
  const onOpenChange = jest.fn();
  // `mustBeRead` is what brings the wait: in the test before, the back closes the overlay without
  // any time passing.
  render(<Owner mustBeRead onOpenChange={onOpenChange} />);
  const goBack = () => fireEvent(screen.UNSAFE_getByType(Modal), 'requestClose');
  pass(150);
  goBack();
  expect(onOpenChange).not.toHaveBeenCalled();
  // Brings the total to 400 ms, after which the same back is accepted.
  pass(250);
  goBack();
  expect(onOpenChange.mock.calls).toEqual([[false]]);
});

test('content: children win over the body, buttons only with labels, lists are numbered', () => {
  // The null label stands for a button that must not appear, next to one that must.
  const content: OverlayProps['content'] = {
    body: 'Body',
    list: ['a', 'b', 'c'],
    primaryCta: null,
    secondaryCta: 'Back out',
  };
  const { rerender } = render(
    <Overlay open showBack navTitle="Limits" content={content}>
      <Text>Children</Text>
    </Overlay>,
  );
  expect(screen.queryByText('Body')).toBeNull();
  expect(screen.getByText('Children')).toBeTruthy();
  // Matches texts that are a single digit, so the three numbers have to stand apart from the
  // entries "a", "b" and "c".
  expect(screen.getAllByText(/^[123]$/)).toHaveLength(3);
  expect(screen.getByText('LIMITS')).toBeTruthy();
  // The back control is disabled because no `onBack` is given, and its label keeps the title's own
  // case while the visible title is in capitals.
  expect(screen.getByLabelText('Back, Limits')).toBeDisabled();
  expect(screen.getByText('Back out')).toBeTruthy();
  rerender(<Overlay open showClose={false} content={{ body: 'Body' }} />);
  expect(screen.getByText('Body')).toBeTruthy();
  // Without a close control and without labels no button may be left. `queryAllByRole` is used
  // because the `getAll` form throws when it finds nothing.
  expect(screen.queryAllByRole('button')).toHaveLength(0);
});

const amount = 25;

// React Native accepts bare strings only inside a `Text`, so children made of strings and numbers
// need one around them. In the fragment the dollar sign is plain JSX text before the expression,
// so it too reads "Pay $25 now".
test.each([
  ['a text', 'Pay $25 now'],
  ['a text in several parts', ['Pay $', amount, ' now']],
  ['a text beside an element', ['Pay $', amount, ' now', <Text key="terms">Terms</Text>]],
  ['a text in a fragment', <>Pay ${amount} now</>],
  ['an element', <Text key="own">Pay $25 now</Text>],
])('%s as children stands in a text inside the body', (_case, children) => {
  render(<Owner dataQa="notice">{children}</Owner>);
  expect(screen.getByText('Pay $25 now')).toBeOnTheScreen();
  // The pattern has no end mark, because in the third case "Terms" follows in the same body.
  expect(screen.getByTestId('notice-body')).toHaveTextContent(/^Pay \$25 now/);
});

// A key set to undefined overwrites a default when objects are spread, unlike a missing key; the
// default 'minimal' has to survive that.
test('a secondary button whose type is undefined stays minimal', () => {
  render(<Owner showClose={false} content={{ secondaryCta: 'Never mind', secondaryButton: { type: undefined } }} />);
  // Looks at the prop that the button receives, since the type cannot be read from its text.
  expect(screen.UNSAFE_getByProps({ text: 'Never mind' }).props.type).toBe('minimal');
});
