export { Label } from './Label';
export { LabelStyles } from './LabelStyles';
export type { FieldSize, LabelProps } from './types';
export { useLabel } from './useLabel';
