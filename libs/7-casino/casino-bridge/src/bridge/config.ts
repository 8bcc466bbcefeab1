/*
 * Defines the settings that the bridges accept and builds those of the casino bridge for one
 * state. The session schema is the base and the casino schema extends it, so both bridges share
 * the same login fields. casinoBridgeConfig resolves the brand from country and state, looks up
 * the notice key with it, and returns a schema input, which gets its defaults when it is parsed.
 */
import {
  _CASINO_STATES,
  casinoLobbyBaseUrl,
  casinoLobbyBrandConfig,
  type CasinoState,
  getSettings,
} from '@varantis/core-buildtime-config';
import { getCountry } from '@varantis/core-jurisdiction';
import { z } from 'zod';

/**
 * Split on "enabled" so that a key and an address are demanded when notices are on, and a bare {
 * enabled: false } is enough when they are off.
 */
const RealtimeModuleConfigSchema = z.discriminatedUnion('enabled', [
  z.object({
    enabled: z.literal(true),
    type: z.literal('pubnub'),
    subscribeKey: z.string(),
    baseUrl: z.string(),
    apiBrand: z.string(),
  }),
  z.object({ enabled: z.literal(false) }),
]);

const DepositRedirectModuleConfigSchema = z.object({ enabled: z.boolean() });

export const SessionBridgeConfigSchema = z.object({
  enableAuth: z.boolean().default(true),
  loginRoute: z.string().default('/login'),
});

/**
 * The default of "modules" applies when the whole object is left out; a caller who passes it must
 * give both entries. jurisdictionCode has no default, so parsing fails without a known state.
 */
export const BridgeConfigSchema = SessionBridgeConfigSchema.extend({
  enableGeo: z.boolean().default(true),
  enableKyc: z.boolean().default(true),
  enableWallet: z.boolean().default(true),
  enableAnalytics: z.boolean().optional().default(true),
  enablePromos: z.boolean().default(false),
  enableVarantisRewards: z.boolean().default(false),
  jurisdictionCode: z.enum(_CASINO_STATES),
  modules: z
    .object({ realtime: RealtimeModuleConfigSchema, depositRedirect: DepositRedirectModuleConfigSchema })
    .default({ realtime: { enabled: false }, depositRedirect: { enabled: false } }),
});

export type BridgeConfig = z.output<typeof BridgeConfigSchema>;
export type SessionBridgeConfig = z.output<typeof SessionBridgeConfigSchema>;

/** The key by which a state's notices are subscribed; Michigan has one for each brand. */
function subscribeKeyOf(stateCode: CasinoState, apiBrand: string): string {
  // The "=" in the search below matters: "mi=" does not match an entry that starts with "mi.qmk=".
  const name = stateCode === 'mi' && apiBrand === 'qmk' ? 'mi.qmk' : stateCode;
  const entry = getSettings()
    .casinoNoticeKeys.split(/\s+/)
    .find((text) => text.startsWith(`${name}=`));
  // Drops the name and its "=": for "nj=abc" the name has 2 characters, so the slice starts at 3
  // and gives "abc". Without an entry the result is an empty string, not an exception.
  return entry?.slice(name.length + 1) ?? '';
}

export function casinoBridgeConfig(stateCode: CasinoState): z.input<typeof BridgeConfigSchema> {
  const countryCode = getCountry(stateCode);
  const apiBrand = casinoLobbyBrandConfig.resolveApiBrand({ countryCode, stateCode });
  return {
    enableAuth: true,
    enableGeo: true,
    enableKyc: true,
    enableWallet: true,
    enableAnalytics: true,
    // Without it "View All" of the casino's promotions opens the sports list, and a bonus stays as it was.
    enablePromos: true,
    enableVarantisRewards: true,
    loginRoute: '/login',
    jurisdictionCode: stateCode,
    modules: {
      realtime: {
        enabled: true,
        type: 'pubnub',
        subscribeKey: subscribeKeyOf(stateCode, apiBrand),
        baseUrl: casinoLobbyBaseUrl,
        apiBrand,
      },
      depositRedirect: { enabled: false },
    },
  };
}

export class CasinoBridgeError extends Error {
  override name = 'CasinoBridgeError';
}
