export { Body } from '../Typography/Typography';
