export { Description } from './Description';
export type { DescriptionProps } from './Description';
export { DescriptionStyles } from './DescriptionStyles';
