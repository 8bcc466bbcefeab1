/*
 * Connects the jurisdiction picker to the TempSBK store. History entries become picker items with
 * a prefixed key; on a pick, the prefix tells a namespace from an ordinary jurisdiction, and the
 * handler switches that namespace on or the active one off. Errors thrown while creating or
 * switching are logged instead of reaching the screen.
 */
import type { ReactNode } from 'react';
import { setTempSbkModalVisible } from '../modal/modalVisible';
import { activateTempSbk, deactivateTempSbk, removeTempSbkHistoryEntry } from '../store/tempSbkOperations';
import { getTempSbkStore, useActiveTempSbkUniverse, useTempSbkStore } from '../store/tempSbkStore';
import { confirmRemoval } from './confirmRemoval';
import { DeleteButton } from './DeleteButton';

interface TempSbkPickerItem {
  key: string;
  code: string;
  label: string;
  trailing: ReactNode;
}

/**
 * Keeps keys such as history-abc-gpt-nj apart from plain ones such as pa, so both kinds fit in one
 * list.
 */
const PREFIX = 'history-';

/** The developer must see why nothing happened; the login screen goes on. */
function attempt(what: string, work: () => void): void {
  try {
    work();
  } catch (error) {
    console.warn(`[TempSBK] Failed to ${what}:`, error);
  }
}

function handleSelect(_code: string, item?: { key: string }): void {
  // The store is read when the pick happens, not taken from a render, so this handler can live
  // outside the hook.
  const store = getTempSbkStore();
  if (item?.key.startsWith(PREFIX)) {
    // Cutting the 8 characters of the prefix leaves the universe. If its entry is no longer in the
    // history, the pick does nothing.
    const entry = store?.history.find(({ universe }) => universe === item.key.slice(PREFIX.length));
    if (entry) attempt('activate', () => activateTempSbk(entry.namespace, entry.code));
  } else if (store?.active) {
    attempt('deactivate', deactivateTempSbk);
  }
}

function handleCreateSubmit(namespace: string, code: string): void {
  attempt('create', () => activateTempSbk(namespace, code));
  // Reached even when activation throws, as attempt swallows the error after logging it.
  setTempSbkModalVisible(false);
}

function handleRemoveHistory(universe: string): void {
  confirmRemoval('Remove TempSBK', `Are you sure you want to remove "${universe}" from history?`, () =>
    removeTempSbkHistoryEntry(universe),
  );
}

/** What the login screen's jurisdiction picker shows and does beside its own entries. */
export function useTempSbkEnhancement() {
  const store = useTempSbkStore();
  // Falsy while no namespace is active; the && below then passes it on, so no prefixed key is
  // built from nothing.
  const universe = useActiveTempSbkUniverse();
  // Without a store, or with the tool disabled, the option is hidden and the list is empty even if
  // entries are stored.
  const showTempSbkOption = store?.enabled ?? false;
  const historyItems: TempSbkPickerItem[] = (showTempSbkOption && store ? store.history : []).map((entry) => ({
    key: PREFIX + entry.universe,
    code: entry.code,
    label: `⏱ ${entry.universe}`,
    trailing: <DeleteButton label={entry.universe} onRemove={() => handleRemoveHistory(entry.universe)} />,
  }));
  return {
    historyItems,
    selectedKey: universe && PREFIX + universe,
    handleSelect,
    handleCreateSubmit,
    handleRemoveHistory,
    showTempSbkOption,
  };
}
