export { Nav } from './Nav';
export type { NavItemRecord, NavProps } from './types';
