export { SbkCasinoBridgeInit } from './hosts';
export { type CasinoNotice } from './realtimeModule';
