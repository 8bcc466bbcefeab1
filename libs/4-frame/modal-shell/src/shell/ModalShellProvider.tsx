/*
 * Keeps one state record for the screens of a modal group and hands it down by context, together
 * with actions whose identity never changes. Closing goes through a closer that ends by taking the
 * group off its navigator. When that navigator brings another route to the front, hooks and guard
 * start afresh and the modal is dismissable again; title and size stay until somebody sets them.
 */
import { useNavigation, useSegments } from 'expo-router';
import { useEffect, useMemo, useState, type ReactNode } from 'react';
import {
  modalShellSizesEqual,
  resolveModalShellSize,
  type ModalShellSize,
  type ModalShellSizePreset,
} from '../size/modalShellSizes';
import { createModalCloser } from './createModalCloser';
import { ModalShellContext } from './ModalShellContext';
import type { FramedModalShell, ModalShellState } from './types';
import { useLeaveModalGroup } from './useLeaveModalGroup';

/** Of the pages with another size than "flow": until a page's code is here it can't name its size itself. */
const FIRST_SIZES: Record<string, ModalShellSizePreset | undefined> = {
  login: 'login',
  account: 'account',
  racebook: 'account',
};

const initialState = (page = ''): ModalShellState => ({
  dismissable: true,
  showCloseButton: false,
  title: null,
  useDefaultLayout: false,
  size: resolveModalShellSize(FIRST_SIZES[page] ?? 'flow'),
});

/** One shell for all screens of a modal group. Belongs into the group's layout, whose navigation it uses. */
export function ModalShellProvider({ children }: { children?: ReactNode }) {
  const navigation = useNavigation();
  const leave = useLeaveModalGroup();
  const segments: string[] = useSegments();
  // Only the first render reads the segment: `login` starts 480 wide at most, an unlisted page
  // with the 500 of `flow`. Later changes come through `setSize`.
  const [state, setState] = useState(() => initialState(segments[1]));
  const [isContentTransparent, setContentTransparent] = useState(false);
  const [closer] = useState(() => createModalCloser(leave));

  // Made once: screens name them in the dependencies of their effects.
  const [actions] = useState(() => {
    // An equal value returns the held record, so React has nothing to redraw.
    const setter =
      <Field extends keyof ModalShellState>(field: Field) =>
      (value: ModalShellState[Field]) =>
        setState((held) => (Object.is(held[field], value) ? held : { ...held, [field]: value }));
    // Held outside the state: a new step redraws nothing, and `closeFromOutside` looks it up at
    // the moment of the press.
    let outsideClose: (() => void) | null = null;
    return {
      close: closer.close,
      closeFromOutside: () => (outsideClose ?? closer.close)(),
      setOutsideClose: (step: typeof outsideClose) => void (outsideClose = step),
      onDismiss: closer.onDismiss,
      setDismissable: setter('dismissable'),
      setShowCloseButton: setter('showCloseButton'),
      setTitle: setter('title'),
      setUseDefaultLayout: setter('useDefaultLayout'),
      setSize(wanted: ModalShellSizePreset | ModalShellSize) {
        const size = resolveModalShellSize(wanted);
        // Compared field by field, because a preset resolves to a new copy each time. By identity,
        // a screen that sets its size after every drawing would redraw without end.
        setState((held) => (modalShellSizesEqual(held.size, size) ? held : { ...held, size }));
      },
    };
  });

  useEffect(() => {
    const focusedKey = () => {
      const presenting = navigation.getState();
      return presenting?.routes[presenting.index]?.key;
    };
    let seen = focusedKey();
    const stopListening = navigation.addListener('state', () => {
      const key = focusedKey();
      // The state also changes while the same route stays in front; its hooks must survive that.
      if (!key || key === seen) return;
      seen = key;
      closer.startAnew();
      actions.setDismissable(true);
    });
    return () => {
      stopListening();
      closer.stop();
    };
  }, [navigation, closer, actions]);

  const { dismissable } = state;
  useEffect(() => {
    navigation.setOptions({ gestureEnabled: dismissable } as object);
  }, [navigation, dismissable]);

  const shell = useMemo<FramedModalShell>(
    () => ({ ...actions, state, isContentTransparent, setContentTransparent }),
    [actions, state, isContentTransparent],
  );
  return <ModalShellContext value={shell}>{children}</ModalShellContext>;
}
