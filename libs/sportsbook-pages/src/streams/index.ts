export { LiveMediaSection } from './LiveMediaSection';
