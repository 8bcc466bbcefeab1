export { CardHead } from './CardHead';
export type { CardHeadProps } from './CardHead';
