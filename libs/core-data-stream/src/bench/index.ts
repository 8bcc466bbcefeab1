export { StreamBench } from './StreamBench';
