import type { BrandId } from '@varantis/core-buildtime-config';
import type { Player } from './player';

/** Where the invented players live, and have their first account. */
export interface Home {
  /** Their app has games and no sports, so what it gives them is for games. */
  isCasino?: true;
  universe: string;
  address: Pick<Player['profile'], 'street' | 'city' | 'postCode' | 'state'>;
}

export const MISSISSIPPI: Home = {
  universe: 'bq-ms',
  address: { street: '100 Capitol Street', city: 'Jackson', postCode: '39201', state: 'MS' },
};

const CASINO: Home = { ...MISSISSIPPI, isCasino: true };

/** The apps for one other state alone open no account from elsewhere, so their players live there. */
const HOMES: Partial<Record<BrandId, Home>> = {
  'varantis-washington-orvanic': {
    universe: 'bq-wa-ov',
    address: { street: '100 Riverfront Avenue', city: 'Spokane', postCode: '99201', state: 'WA' },
  },
  'brockfield-nevada': {
    universe: 'bq-nv',
    address: { street: '100 Paloverde Avenue', city: 'Las Vegas', postCode: '89109', state: 'NV' },
  },
  'varantis-orlenza-online': CASINO,
  'quenmark-online-casino': CASINO,
};

export const homeIn = (edition?: string): Home => HOMES[edition as BrandId] ?? MISSISSIPPI;

/** "ms" of "bq-ms", "wa-ov" of "bq-wa-ov", "on" of "bq-ca-on" */
export const stateIn = (universe: string): string => universe.replace(/^bq-(ca-)?/, '');
