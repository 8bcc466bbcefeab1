/** The bridge itself, for the app's root. Everybody else needs only its topics. */
export { createCasinoBridgeFeature, createSessionBridgeFeature } from './bridges';
export { BridgeConfigSchema, casinoBridgeConfig, CasinoBridgeError, SessionBridgeConfigSchema } from './config';
export { SbkCasinoBridgeInit } from './hosts';
export { type CasinoNotice } from './realtimeModule';
export { releaseSessionBridge } from './sessionModule';
