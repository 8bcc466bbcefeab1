export { StreamBench as default } from '@varantis/core-data-stream/bench';
