export { Drawer, useDrawerSpace } from './Drawer';
export { DrawerBackdrop } from './DrawerBackdrop';
export { DrawerFooter } from './DrawerFooter';
export { DrawerHandle } from './DrawerHandle';
export { DrawerHeader } from './DrawerHeader';
export { calcSnapPoints, calcValue } from './calcSnapPoints';
export { useDrawerInstance } from './useDrawerInstance';
export type { DrawerHandleMethods, DrawerProps } from './types';
