import { createPersistentStorage, readStoredRecord } from '@varantis/storage';
import { useEffect } from 'react';
import { AppState } from 'react-native';
import { z } from 'zod';

import { keepFor, peekOwned, takeOffLeft } from '../live/leftSelections';
import { betslipStore$, getBetslipStateId } from '../store/betslipStore';
import { placeWagerStore$ } from '../store/placeWagerStore';
import { hydrateBetslipFromDeeplink } from './hydrateBetslip';

// The slip survives a restart as the ids of its selections: prices, lines and stakes would be old.

const KEY = 'saved-selection-ids';
/** Whose they are, and which of them. Missing for a guest's. */
const OWNER_KEY = 'saved-selections-owner';
const storage = createPersistentStorage('betslip:');
const idsSchema = z.array(z.string());
const ownerSchema = z.object({ playerId: z.string(), globalId: z.string().optional(), selectionIds: idsSchema });

/**
 * The slip that the saved ids are still to fill. While it is empty, they must not be removed; once the
 * player has used and emptied it, the slip has another id.
 */
let slipToFill: string | undefined;

const peekIds = () => betslipStore$.straights.peek().map(({ selectionId }) => selectionId);

async function attempt(what: string, work: () => Promise<void>): Promise<void> {
  try {
    await work();
  } catch (error) {
    console.warn(`[betslip-persistence] Failed to ${what}:`, error);
  }
}

const forget = () =>
  attempt('clear stored selection IDs', async () => {
    await storage.remove(KEY);
    await storage.remove(OWNER_KEY);
  });

function saveSelectionIds(): Promise<void> {
  const state = placeWagerStore$.placementState.peek();
  // A slip that is being placed is either gone soon or, after a restart, still the one that was saved.
  if (['placing', 'referring'].includes(state)) return Promise.resolve();
  if (peekIds().length === 0 && slipToFill === getBetslipStateId()) return Promise.resolve();
  // Behind an open receipt the betslip still holds its bets. After a restart they would look like new ones.
  const placed = state === 'placedSuccess' ? placeWagerStore$.pressedSelectionIds.peek() : [];
  const ids = peekIds().filter((id) => !placed.includes(id));
  if (ids.length === 0) return forget();
  const owned = peekOwned();
  return attempt('save selection IDs', async () => {
    if (owned) {
      const { playerId, globalId, selectionIds } = owned;
      await storage.set(OWNER_KEY, JSON.stringify({ playerId, globalId, selectionIds }));
    } else await storage.remove(OWNER_KEY);
    await storage.set(KEY, JSON.stringify(ids));
  });
}

async function restoreSelections(): Promise<void> {
  slipToFill = getBetslipStateId();
  const selectionIds = await readStoredRecord(storage, KEY, (value) => idsSchema.parse(value), []);
  const owner = await readStoredRecord(storage, OWNER_KEY, (value) => ownerSchema.parse(value), undefined);
  if (selectionIds.length === 0 || peekIds().length > 0) return;
  const outcome = await hydrateBetslipFromDeeplink({ selectionIds }, { showToast: () => {}, isRestore: true });
  if (outcome === 'refused' || outcome === 'failed') return;
  slipToFill = undefined;
  if (outcome === 'filled') {
    keepFor(owner);
    // Somebody else may have logged in before they were back.
    takeOffLeft();
  }
  if (outcome !== 'slipInUse') await forget();
}

/** Mounted once, for as long as the app runs. */
export function BetslipPersistence(): null {
  useEffect(() => {
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'background' || state === 'inactive') void saveSelectionIds();
    });
    void restoreSelections();
    return () => subscription.remove();
  }, []);
  return null;
}
