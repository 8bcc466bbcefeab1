/*
 * Turns a state code and the navigation settings into the configuration that a shop page runs
 * with. The country of the state and its code go into the service address, while the brand comes
 * from the build. The schema is the one source of the type.
 */
import { casinoLobbyBrandConfig, type CasinoPlace, casinoServiceUrl } from '@varantis/core-buildtime-config';
import { getCountry } from '@varantis/core-jurisdiction';
import { z } from 'zod';

import { type ShopNavigationConfig, ShopNavigationConfigSchema } from '../navigation/shopNavigation';

const BrandHeaderSchema = z.enum(['Varantis Orlenza Online', 'Quenmark', 'Meridane']);

export const ShopConfigSchema = z.object({
  apiBaseUrl: z.url(),
  brandHeader: BrandHeaderSchema,
  navigation: ShopNavigationConfigSchema,
});

export type ShopConfig = z.output<typeof ShopConfigSchema>;

function resolveShopRegion(stateCode: string) {
  const countryCode = getCountry(stateCode);
  // The annotation makes the compiler reject a build whose brand header is not among the schema's
  // values.
  const brandHeader: z.infer<typeof BrandHeaderSchema> = casinoLobbyBrandConfig.brandHeader;
  return { countryCode, stateCode, brandHeader };
}

const buildCreditShopApiBaseUrl = (region: CasinoPlace) => casinoServiceUrl(region, 'credit-shop/api/v1');

/** The shop of one state. */
export function shopConfigOf(jurisdictionCode: string, navigation: ShopNavigationConfig): ShopConfig {
  const region = resolveShopRegion(jurisdictionCode);
  return { apiBaseUrl: buildCreditShopApiBaseUrl(region), brandHeader: region.brandHeader, navigation };
}
