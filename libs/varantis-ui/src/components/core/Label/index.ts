export { Label } from './Label';
export { LabelStyles } from './LabelStyles';
export type { LabelProps } from './types';
export { useLabel } from './useLabel';
