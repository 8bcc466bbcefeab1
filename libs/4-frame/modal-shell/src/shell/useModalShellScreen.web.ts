import { useIsFocused } from 'expo-router';
import { use, useLayoutEffect } from 'react';
import { ModalShellContext } from './ModalShellContext';
import type { ModalShellScreenOptions } from './modalShellScreenOptions';

/** Tells the frame what the screen in front wants, before it is painted and again when it returns to the front. */
export function useModalShellScreen(options: ModalShellScreenOptions): void {
  const { size, title, contentOwnsClose = true, transparentContent = false } = options;
  const shell = use(ModalShellContext);
  const isFocused = useIsFocused();

  // Runs on every drawing: the size may be a new record each time, and equal values change nothing.
  useLayoutEffect(() => {
    if (!shell || !isFocused) return;
    shell.setSize(size);
    shell.setShowCloseButton(!contentOwnsClose);
    shell.setContentTransparent(transparentContent);
  });

  const setTitle = shell?.setTitle;
  useLayoutEffect(() => {
    if (!setTitle || !isFocused || title === undefined) return undefined;
    setTitle(title);
    return () => setTitle(null);
  }, [setTitle, isFocused, title]);
}
