/*
 * Runs the favourites machine without a view of its own for as long as a component that uses the
 * hook is mounted. The hook takes the code of the player's jurisdiction, builds a configuration
 * from it and starts the feature, whose module factory makes the service and the machine. Another
 * jurisdiction ends the running feature and starts a new one.
 */
import { useCasinoValidJurisdiction } from '@varantis/casino-bridge/region';
import { createHeadlessFeature, type ModuleFactory, reportError } from '@varantis/casino-bridge/runner';
import { casinoLobbyBrandConfig } from '@varantis/core-buildtime-config';
import { getCountry } from '@varantis/core-jurisdiction';
import { useEffect } from 'react';
import { z } from 'zod';

import { createFavoritesService } from './createFavoritesService';
import { createFavoritesMachine } from './machine';
import { createMachineLogger } from './machineLogger';

/**
 * Just 'v3' is accepted, so the mock service can't be chosen through this configuration. debug may
 * be left out on the way in, and the factory then gets false.
 */
const FavoritesConfigSchema = z.object({
  service: z.object({
    version: z.literal('v3'),
    brandHeader: z.string(),
    region: z.object({ countryCode: z.string(), stateCode: z.string() }),
  }),
  debug: z.boolean().optional().default(false),
});

const FavoritesModuleFactory: ModuleFactory<z.output<typeof FavoritesConfigSchema>> = async ({
  featureConfiguration: { service: config, debug },
  addStateMachine,
}) => {
  const service = createFavoritesService({ ...config, platform: 'android' });
  addStateMachine(createFavoritesMachine({ service, logger: createMachineLogger('Favorites', debug), debug }));
};

const createCasinoFavoritesFeature = createHeadlessFeature({
  schema: FavoritesConfigSchema,
  name: 'Casino Favorites',
  modules: [FavoritesModuleFactory],
});

function casinoFavoritesConfig(stateCode: string): z.input<typeof FavoritesConfigSchema> {
  const region = { countryCode: getCountry(stateCode), stateCode };
  return { service: { version: 'v3', brandHeader: casinoLobbyBrandConfig.brandHeader, region } };
}

/** Keeps the player's favourites for as long as its host is mounted, in the region where they are. */
export function useFavoritesFeature(): void {
  const jurisdiction = useCasinoValidJurisdiction('useFavoritesFeature');
  // The code is a string, so the effect below runs again when its value changes, and not whenever
  // the jurisdiction comes as a new object.
  const code = jurisdiction.status === 'valid' ? jurisdiction.region.jurisdictionCode : undefined;
  useEffect(() => {
    // Without a valid jurisdiction nothing starts. Otherwise the function returned below is the
    // effect's cleanup, which React calls on unmount and before the effect runs for another code.
    if (!code) return undefined;
    return createCasinoFavoritesFeature(casinoFavoritesConfig(code), {
      onError: (error) => reportError(error, 'favorites.init_error'),
    });
  }, [code]);
}
