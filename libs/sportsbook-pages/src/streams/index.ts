export { LiveMediaSection, type LiveMediaSectionProps } from './LiveMediaSection';
