/*
 * Shows the overlay in the gallery behind a button, with the real flow store deciding whether it
 * is mounted.
 */
import { flowActions, registrationFlowState } from '@varantis/sign-up-journey/flow';
import { useValue } from '@varantis/state';
import { Button } from '@varantis/ui/Button';
import type { GalleryEntry } from '@varantis/ui/gallery';
import { ProveInfoOverlay } from './ProveInfoOverlay';

function Sample() {
  // Read from the store, so closing the sheet from inside unmounts it here too.
  const isOpen = useValue(() => registrationFlowState.activeOverlay.get()?.kind === 'prove-info');
  return (
    <>
      <Button text="Open" onPress={() => flowActions.showOverlay({ kind: 'prove-info' })} />
      {isOpen && <ProveInfoOverlay />}
    </>
  );
}

export const gallery: GalleryEntry = { name: 'ProveInfoOverlay', component: Sample, width: 375 };
