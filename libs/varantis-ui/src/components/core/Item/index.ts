export { createSlot, SlotComponent } from './createSlot';
export { Item } from './Item';
export type { ItemProps } from './Item';
export { ItemSlot } from './ItemSlot';
export { itemStyles } from './itemStyles';
