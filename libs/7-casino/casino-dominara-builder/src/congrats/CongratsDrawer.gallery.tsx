/*
 * Shows the congratulations drawer by itself: a button fills the shared store with a row's state
 * and mounts the drawer, and a close request undoes both. Without that listener the drawer would
 * stay, since it merely asks to be closed.
 */
import { messageBus } from '@varantis/core-data-stream';
import { Button } from '@varantis/ui/Button';
import type { GalleryEntry } from '@varantis/ui/gallery';
import { useEffect, useState } from 'react';

import { congratsCloseRequestedTopic } from '../data/topics';
import { CongratsDrawer } from './CongratsDrawer';
import { congrats$ } from './congratsMachine';

type Congrats = Partial<ReturnType<typeof congrats$.peek>>;

/** All rows read one store, so the drawer is there only in the row whose button was pressed. */
function Congratulations(state: Congrats) {
  const [isOpen, setIsOpen] = useState(false);
  useEffect(
    () =>
      messageBus.on(congratsCloseRequestedTopic, () => {
        congrats$.drawerState.set('closed');
        setIsOpen(false);
      }),
    [],
  );
  const open = () => {
    // The cap is set back first, so that one left by another row does not linger. The row's own
    // state may then override it, but not the open drawer.
    congrats$.assign({ boostedRCCapEnabled: false, ...state, drawerState: 'open' });
    setIsOpen(true);
  };
  return (
    <>
      <Button text="Open" onPress={open} />
      {isOpen && <CongratsDrawer />}
    </>
  );
}

export const gallery: GalleryEntry = {
  name: 'CongratsDrawer',
  component: Congratulations,
  props: { variant: 'completedBoosted' },
  states: {
    'with a cap': { boostedRCCapEnabled: true },
    capped: { variant: 'completedCapped' },
  },
};
