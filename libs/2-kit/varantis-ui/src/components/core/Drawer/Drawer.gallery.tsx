/*
 * Shows the drawer in the gallery behind a button, with its style variants and some typical
 * contents. The wrapper holds the open state and passes on all other props, so each state below
 * describes only what differs from the shared ones.
 */
import { useState } from 'react';
import { FlatList } from 'react-native';
import type { GalleryEntry } from '../../../gallery/types';
import { Button } from '../Button/Button';
import { ListRow } from '../ListRow/ListRow';
import { Body } from '../Typography/Typography';
import { Drawer } from './Drawer';
import { drawerStyles } from './drawerStyles';
import type { DrawerProps } from './types';

/** A drawer covers the page, so the gallery shows the button that opens it. */
function OpenDrawer(props: DrawerProps) {
  const [open, setOpen] = useState(false);
  return (
    <>
      <Button size="sm" text="Open" onPress={() => setOpen(true)} />
      <Drawer {...props} open={open} onOpenChange={setOpen}>
        {props.children ?? <Body className="p-md">Content of the drawer</Body>}
      </Drawer>
    </>
  );
}

/**
 * The list scrolls by itself, so it is used with scrollable set to false: inside another vertical
 * scroll view it could not limit itself to the visible rows.
 */
const longList = (
  <FlatList
    data={Array.from({ length: 60 }, (_, index) => `Week ${index + 1}`)}
    contentContainerClassName="px-md"
    renderItem={({ item }) => <ListRow label={item} />}
  />
);

export const gallery: GalleryEntry = {
  name: 'Drawer',
  component: OpenDrawer,
  variants: drawerStyles.variants,
  props: { title: 'Welcome Offer', showClose: true, footer: <Body className="p-md">Footer</Body> },
  states: {
    'content that scrolls by itself': { scrollable: false },
    'a long list': { scrollable: false, children: longList },
    fixed: { simple: true, showHandle: false },
    'with a middle stop': { midPoints: [{ name: 'half', value: '50%' }] },
  },
};
