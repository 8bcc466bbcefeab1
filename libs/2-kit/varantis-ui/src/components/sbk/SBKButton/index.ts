export { SBKButton } from './SBKButton';
