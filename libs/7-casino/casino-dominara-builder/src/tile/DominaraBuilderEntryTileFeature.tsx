/*
 * Runs the entry tile while it is mounted: one effect starts its machine for the current config,
 * another signals through wantVendor that the connection is needed, and the tile is drawn from the
 * store that the machine fills.
 */
import { useValue } from '@varantis/state';
import { useEffect } from 'react';

import { useDominaraBuilderConfig } from '../data/config';
import { wantVendor } from '../vendor/connection';
import { entryTile$ } from './entryTile';
import { runEntryTile } from './entryTileMachine';
import { EntryTileRoot } from './EntryTileRoot';

const reportFailure = (error: unknown) => console.error('[DominaraBuilder entry tile] init failed', error);

/** For whoever has asked whether the game is offered. */
export function DominaraBuilderEntryTileFeature() {
  const config = useDominaraBuilderConfig();
  useEffect(() => runEntryTile(config, { onError: reportFailure }), [config]);
  useEffect(wantVendor, []);
  // Only the drawing stops when hidden; the effects go on, so the tile can come back.
  return useValue(entryTile$.hidden) ? null : <EntryTileRoot />;
}
