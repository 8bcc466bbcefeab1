export { SuccessMark } from './SuccessMark';
