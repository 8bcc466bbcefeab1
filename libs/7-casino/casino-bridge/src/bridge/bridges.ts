import { createHeadlessFeature } from '../runner/features';
import { AnalyticsModuleFactory } from './analyticsModule';
import { BridgeConfigSchema, SessionBridgeConfigSchema } from './config';
import { FreespinsModuleFactory } from './freespinsModule';
import { GeoModuleFactory } from './geoModule';
import { KycModuleFactory } from './kycModule';
import {
  DepositRedirectModuleFactory,
  PromosModuleFactory,
  VarantisRewardsModuleFactory,
  WalletModuleFactory,
} from './moneyModules';
import { RealtimeModuleFactory } from './realtimeModule';
import { AuthModuleFactory } from './sessionModule';

/** Joins the app's session, location, identity, money and analytics to the casino's libraries. */
export const createCasinoBridgeFeature = createHeadlessFeature({
  schema: BridgeConfigSchema,
  name: 'Casino Bridge',
  modules: [
    AuthModuleFactory,
    GeoModuleFactory,
    KycModuleFactory,
    WalletModuleFactory,
    RealtimeModuleFactory,
    AnalyticsModuleFactory,
    PromosModuleFactory,
    DepositRedirectModuleFactory,
    VarantisRewardsModuleFactory,
    FreespinsModuleFactory,
  ],
});

/** The session alone, where the casino is off but the tier game needs to know the player. */
export const createSessionBridgeFeature = createHeadlessFeature({
  schema: SessionBridgeConfigSchema,
  name: 'Session Bridge',
  modules: [AuthModuleFactory],
});
