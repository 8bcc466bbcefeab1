export { CardHead } from './CardHead';
