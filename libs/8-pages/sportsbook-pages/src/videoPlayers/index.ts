export { type GeniusMessage } from './GeniusPlayer';
export { StreamingPlayer } from './StreamingPlayer';
