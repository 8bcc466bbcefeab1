export { Heading } from '../Typography/Typography';
