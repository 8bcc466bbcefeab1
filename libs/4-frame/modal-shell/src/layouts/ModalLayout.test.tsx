/*
 * Runs the modal and dialog layouts in a real router over a small tree: a home page, a modal group
 * with two screens and a dialog group with one. The modal screen hands its shell out through a
 * module variable, so that tests can call it from outside React. A wrapped layout records the
 * options set on the group's own entry.
 */
import { Stack, router, useNavigation } from 'expo-router';
import { act, renderRouter, screen } from 'expo-router/testing-library';
import { useEffect } from 'react';
import { Text } from 'react-native';
import { dismissPresentedRoute } from '../shell/dismissPresentedRoute';
import { useModalShell, useModalShellInternal } from '../shell/ModalShellContext';
import type { ModalShell } from '../shell/types';
import { DialogLayout } from './DialogLayout';
import { ModalLayout } from './ModalLayout';

const front: { shell?: ModalShell } = {};
/**
 * Called afresh for each use, because the screen stores a new shell whenever the held one changes.
 */
const shell = () => front.shell!;
/**
 * Shared by the tests and not cleared between them, so they look at the last call only.
 */
const setOptions = jest.fn();

function ModalScreen() {
  const held = useModalShell();
  useEffect(() => {
    front.shell = held;
  }, [held]);
  return <Text>modal</Text>;
}

function DialogScreen() {
  return <Text>{useModalShellInternal() ? 'shell' : 'no shell'}</Text>;
}

/** Hears what the layout sets on its own entry. */
function WatchedLayout() {
  const navigation = useNavigation();
  const original = navigation.setOptions;
  // A re-render can bring the same navigation object back; wrapping it twice would record each
  // call twice.
  if (!jest.isMockFunction(original)) {
    navigation.setOptions = jest.fn((options: object) => {
      setOptions(options);
      original(options);
    }) as never;
  }
  return <ModalLayout />;
}

const open = (initialUrl: string) =>
  renderRouter(
    {
      _layout: () => <Stack />,
      index: () => <Text>home</Text>,
      '(modal)/_layout': WatchedLayout,
      '(modal)/account': ModalScreen,
      '(modal)/more': ModalScreen,
      '(dialog)/_layout': DialogLayout,
      '(dialog)/note': DialogScreen,
    },
    { initialUrl },
  );

it('closes the whole modal once, however deep the player is', () => {
  const view = open('/');
  act(() => router.push('/account'));
  act(() => router.push('/more'));
  const hook = jest.fn();
  act(() => void shell().onDismiss(hook));
  act(() => {
    // Both calls run in one act, before the first close has rendered, and the hook must still run
    // once.
    shell().close();
    shell().close();
  });
  expect(view.getPathname()).toBe('/');
  expect(hook).toHaveBeenCalledTimes(1);
  // One route left means that both modal pages went together, not just the top one.
  expect(view.getRouterState()?.routes).toHaveLength(1);
});

it('leads home when a reload left nothing below the modal', () => {
  // Starting at the modal's address leaves no home page in the stack to go back to.
  const view = open('/account');
  act(() => shell().close());
  expect(view.getPathname()).toBe('/');
});

it('lets a dialog reset hooks and gesture, not the other settings', () => {
  const view = open('/');
  act(() => router.push('/account'));
  const hook = jest.fn();
  act(() => {
    shell().onDismiss(hook);
    shell().setDismissable(false);
    shell().setTitle('Account');
  });
  expect(setOptions).toHaveBeenLastCalledWith({ gestureEnabled: false });

  act(() => router.push('/note'));
  // The dialog group lies outside the modal layout, so its screen finds no shell.
  expect(screen.getByText('no shell')).toBeTruthy();
  // Opening the dialog turned dismissable from false back to true, while the title stayed.
  expect(shell().state).toMatchObject({ dismissable: true, title: 'Account' });
  expect(setOptions).toHaveBeenLastCalledWith({ gestureEnabled: true });

  act(() => router.back());
  act(() => shell().close());
  // The hook was registered before the dialog opened and dropped then, so the later close does not
  // run it.
  expect(hook).not.toHaveBeenCalled();
  expect(view.getPathname()).toBe('/');
});

it('draws nothing again for a size that is already held', () => {
  open('/');
  act(() => router.push('/account'));
  const { state } = shell();
  act(() => shell().setSize('account'));
  // A copy with equal fields is a new object, so this passes only if sizes are compared by
  // content.
  act(() => shell().setSize({ ...state.size }));
  expect(shell().state).toBe(state);
});

// The rows give the order of preference: dismiss wins even when going back is possible too, and
// replace is the last resort.
it.each([
  [true, true, 'dismiss'],
  [false, true, 'back'],
  [false, false, 'replace'],
])('dismisses a route: can dismiss %s, can go back %s', (canDismiss, canGoBack, expected) => {
  const calls: unknown[] = [];
  dismissPresentedRoute({
    canDismiss: () => canDismiss,
    canGoBack: () => canGoBack,
    dismiss: () => calls.push('dismiss'),
    back: () => calls.push('back'),
    replace: (path) => calls.push('replace', path),
  });
  // A replace records two entries, the name and the path, which also proves that it leads home.
  expect(calls).toEqual(expected === 'replace' ? ['replace', '/'] : [expected]);
});
