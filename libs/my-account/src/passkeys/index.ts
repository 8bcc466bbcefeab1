export { PasskeyView } from './PasskeyView';
