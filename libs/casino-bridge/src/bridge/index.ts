/** The bridge itself, for the app's root. Everybody else needs only its topics. */
export { createCasinoBridgeFeature, createSessionBridgeFeature } from './bridges';
export { BridgeConfigSchema, casinoBridgeConfig, CasinoBridgeError, SessionBridgeConfigSchema } from './config';
export { FreespinsResponseSchema } from './freespinsModule';
export { SbkCasinoBridgeInit } from './hosts';
export { CasinoNoticeSchema, type CasinoNotice } from './realtimeModule';
export { releaseSessionBridge } from './sessionModule';
