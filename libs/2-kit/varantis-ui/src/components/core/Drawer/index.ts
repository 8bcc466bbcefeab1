export { Drawer, useDrawerSpace } from './Drawer';
export type { DrawerHandleMethods } from './types';
