/*
 * Mounts the lasting parts of the game, which draw nothing themselves except for the web overlay.
 * Data, navigation and the vendor connection are each a component around one effect, so React
 * starts them on mounting and uses what they return to end them. All of it depends on the feature
 * flag and a known jurisdiction.
 */
import { reportError } from '@varantis/casino-bridge/runner';
import { getSettings } from '@varantis/core-buildtime-config';
import { getApiUniverse } from '@varantis/core-jurisdiction';
import { useDominaraBuilderFlag } from '@varantis/feature-flags';
import { ROUTES } from '@varantis/sportsbook-shared';
import { useEffect } from 'react';

import { getZiqniBrand, useDominaraBuilderConfig } from '../data/config';
import { createDominaraBuilderDataFeature, reportDataFailure } from '../data/dataFeature';
import { createDominaraBuilderNavigationFeature } from '../navigation/navigationMachine';
import { DominaraBuilderWebOverlay } from '../page/DominaraBuilderWebOverlay';
import { createZiqniConnectionFeature } from '../vendor/connection';

const reportConnectionFailure = (error: unknown) => reportError(error, 'ziqni.initialization_error');

/** The socket itself opens with the first screen of the game that a player sees. */
function ZiqniConnectionInit({ jurisdiction }: { jurisdiction: string }) {
  // The returned function is the effect's cleanup, so a change of jurisdiction ends the old
  // connection feature before one for the new universe is made.
  useEffect(() => {
    const { tierGameSocketUrl, tierGameApiKey, tierGameMemberTokenUrl } = getSettings();
    return createZiqniConnectionFeature(
      {
        wsUrl: tierGameSocketUrl,
        apiKey: tierGameApiKey,
        memberTokenUrl: tierGameMemberTokenUrl,
        universe: getApiUniverse(jurisdiction),
        brand: getZiqniBrand(),
      },
      { onError: reportConnectionFailure },
    );
  }, [jurisdiction]);
  return null;
}

function DominaraBuilderDataInit() {
  const config = useDominaraBuilderConfig();
  // Starts again whenever the config is a new object, even one with equal contents.
  useEffect(() => createDominaraBuilderDataFeature(config, { onError: reportDataFailure }), [config]);
  return null;
}

function DominaraBuilderNavigationListener() {
  useEffect(() => createDominaraBuilderNavigationFeature({ rewardsCenterRoute: ROUTES.PROMOS.path() }), []);
  return null;
}

export function TierGame() {
  const { jurisdiction } = useDominaraBuilderConfig();
  // The flag's hook has to stay on the left of the "or": behind the jurisdiction check it would be
  // skipped on some renders, and React needs the same hooks each time.
  if (!useDominaraBuilderFlag() || !jurisdiction) return null;
  return (
    <>
      {/* Before the line to the vendor, so that it hears the first word of it. */}
      <DominaraBuilderDataInit />
      <DominaraBuilderNavigationListener />
      <ZiqniConnectionInit jurisdiction={jurisdiction} />
      <DominaraBuilderWebOverlay />
    </>
  );
}
