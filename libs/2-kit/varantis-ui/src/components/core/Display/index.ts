export { Display } from '../Typography/Typography';
