/** What a studio's page says to the app around it: each in its own words. */
interface Words {
  /**
   * The key is required but its value may be undefined, for a studio that has no message for going
   * home.
   */
  home: unknown;
  deposit?: unknown;
  ready?: unknown;
  reload?: unknown;
}

/**
 * Keys must be written as `studioOf` returns them, or they are never found. Messages differ in
 * type too: some are objects, others plain strings, one of them holding JSON as text.
 */
const WORDS: Record<string, Words> = {
  evolution: {
    ready: { type: 'EVO:APPLICATION_READY', tableId: 'table-1' },
    home: { type: 'EVO:RETURN_HOME' },
    deposit: { type: 'EVO:SHOW_DEPOSIT' },
  },
  netent: { home: { event: 'EVO:RETURN_HOME' }, deposit: { event: 'EVO:SHOW_DEPOSIT' } },
  bragg: { home: { wpgaction: 'close' }, deposit: { wpgaction: 'cashier' } },
  dominaracreativevrn: { home: { wpgaction: 'close' }, deposit: { wpgaction: 'cashier' } },
  ags: { home: undefined, deposit: 'gotoDepositPage' },
  playngo: { home: { type: 'backToLobby' }, reload: { type: 'reloadGame' } },
  awager: { home: { type: 'closeGame' }, deposit: { type: 'showQuickDeposit' } },
  dgc: { ready: { method: 'gel.initialise', data: {} }, home: { method: 'gel.close' } },
  skywind: { home: { type: 'quit' } },
  igt: { home: '{"message":"rgs2custCloseGame"}' },
  wazdan: { home: { gcmevent: 'redirect' } },
};

/**
 * Keeps lowercase letters and digits: "Dominara Creative VRN" becomes "dominaracreativevrn".
 */
export const studioOf = (supplier: string): string => supplier.toLowerCase().replace(/[^a-z0-9]/g, '');
export const wordsOf = (supplier: string): Words => WORDS[studioOf(supplier)] ?? { home: undefined };
