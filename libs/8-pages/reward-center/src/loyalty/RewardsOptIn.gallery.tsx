/*
 * Shows the RewardsOptIn overlay in the gallery behind a button, with a small parent that holds
 * the open state it needs.
 */
import { Button } from '@varantis/ui/Button';
import type { GalleryEntry } from '@varantis/ui/gallery';
import { useState } from 'react';

import { RewardsOptIn } from './RewardsOptInContent';

function Sample() {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <Button text="Open" onPress={() => setIsOpen(true)} />
      <RewardsOptIn open={isOpen} onClose={() => setIsOpen(false)} />
    </>
  );
}

export const gallery: GalleryEntry = { name: 'RewardsOptIn', component: Sample, props: {} };
