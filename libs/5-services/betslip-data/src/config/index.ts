export { getBetConfig } from './betConfig';
