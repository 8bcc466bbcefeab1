/*
 * Gallery sample that opens the offline notice from a button. Retrying and dismissing both just
 * close it, since there is no connection to test here.
 */
import { Button } from '@varantis/ui/Button';
import type { GalleryEntry } from '@varantis/ui/gallery';
import { useState } from 'react';
import { NoConnectionModal } from './NoConnectionModal';

function Sample() {
  const [isOpen, setIsOpen] = useState(false);
  const close = () => setIsOpen(false);
  return (
    <>
      <Button text="Open" onPress={() => setIsOpen(true)} />
      <NoConnectionModal open={isOpen} onRetry={close} onDismiss={close} />
    </>
  );
}

export const gallery: GalleryEntry = { name: 'NoConnectionModal', component: Sample, width: 375 };
