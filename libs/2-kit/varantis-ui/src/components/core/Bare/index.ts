export { BareText, BareView } from './Bare';
