/*
 * Shows the RewardsCreditConverter overlay in the gallery behind a button, since its open state is
 * controlled from outside and needs a parent to hold it.
 */
import { Button } from '@varantis/ui/Button';
import type { GalleryEntry } from '@varantis/ui/gallery';
import { useState } from 'react';

import { RewardsCreditConverter } from './RewardsCreditConverterPage';

function Sample() {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <Button text="Open" onPress={() => setIsOpen(true)} />
      <RewardsCreditConverter open={isOpen} onClose={() => setIsOpen(false)} />
    </>
  );
}

export const gallery: GalleryEntry = { name: 'RewardsCreditConverter', component: Sample, props: {} };
