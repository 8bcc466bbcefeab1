export { Divider, dividerStyles } from './Divider';
export type { DividerProps } from './Divider';
