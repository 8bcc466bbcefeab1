export { Description } from './Description';
export { DescriptionStyles } from './DescriptionStyles';
