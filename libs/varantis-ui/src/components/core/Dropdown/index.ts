export { Dropdown } from './Dropdown';
export type { DropdownProps } from './types';
