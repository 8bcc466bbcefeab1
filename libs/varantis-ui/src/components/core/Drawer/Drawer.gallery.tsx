/*
 * Shows the drawer in the gallery behind a button, through a small wrapper that owns the open
 * state. The entry lists the drawer's style variants and adds states for content that scrolls by
 * itself, a fixed drawer and a middle stop.
 */
import { useState } from 'react';
import type { GalleryEntry } from '../../../gallery/types';
import { Button } from '../Button/Button';
import { Body } from '../Typography/Typography';
import { Drawer } from './Drawer';
import { drawerStyles } from './drawerStyles';
import type { DrawerProps } from './types';

/** A drawer covers the page, so the gallery shows the button that opens it. */
function OpenDrawer(props: DrawerProps) {
  const [open, setOpen] = useState(false);
  // `open` and `onOpenChange` come after the spread, so the wrapper's state wins over gallery
  // props of the same name.
  return (
    <>
      <Button size="sm" text="Open" onPress={() => setOpen(true)} />
      <Drawer {...props} open={open} onOpenChange={setOpen}>
        <Body className="p-md">Content of the drawer</Body>
      </Drawer>
    </>
  );
}

export const gallery: GalleryEntry = {
  name: 'Drawer',
  component: OpenDrawer,
  variants: drawerStyles.variants,
  props: { title: 'Welcome Offer', showClose: true, footer: <Body className="p-md">Footer</Body> },
  states: {
    'content that scrolls by itself': { scrollable: false },
    fixed: { simple: true, showHandle: false },
    'with a middle stop': { midPoints: [{ name: 'half', value: '50%' }] },
  },
};
