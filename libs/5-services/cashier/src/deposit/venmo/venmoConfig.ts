/*
 * Takes the Venmo values out of the build settings and picks the client token to use.
 */
import { getSettings } from '@varantis/core-buildtime-config';

export const getVenmoConfig = () => {
  const { venmoClientToken, venmoFallbackClientToken, venmoProfileId } = getSettings();
  return { clientToken: venmoClientToken, fallbackClientToken: venmoFallbackClientToken, profileId: venmoProfileId };
};

type VenmoConfig = ReturnType<typeof getVenmoConfig>;

/**
 * The flag alone does not switch tokens: with an empty or absent fallbackClientToken the result is
 * still clientToken.
 */
export const resolveVenmoClientToken = (
  { clientToken, fallbackClientToken }: Pick<VenmoConfig, 'clientToken' | 'fallbackClientToken'>,
  usesUpdatedKeys: boolean,
): string => (usesUpdatedKeys && fallbackClientToken) || clientToken;
