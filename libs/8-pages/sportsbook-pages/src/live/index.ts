export { InPlayScreen } from './InPlayScreen';
