import { observable, useValue } from '@varantis/state';
import { Overlay } from '@varantis/ui/Overlay';
import { useEffect } from 'react';

interface AlertText {
  title: string;
  message: string;
}

const text$ = observable<AlertText | null>(null);
const isOpen$ = observable(false);
const close = () => isOpen$.set(false);

/** A browser has no alert that goes with the app: this one is drawn by `AlertHost`. */
export function showAlert(title: string, message: string): void {
  text$.set({ title, message });
  isOpen$.set(true);
}

export function AlertHost() {
  const isOpen = useValue(isOpen$);
  const text = useValue(text$);
  // Left open, it would greet the next visit to the screen.
  useEffect(() => close, []);
  return (
    <Overlay
      open={isOpen}
      size="sm"
      showClose={false}
      zIndex="top"
      onOpenChange={close}
      content={{ title: text?.title, body: text?.message, primaryCta: 'OK', primaryButton: { onPress: close } }}
    />
  );
}
