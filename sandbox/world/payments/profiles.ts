import type { Player } from '../player';

/** A way to pay that a player has saved. */
export interface SavedOption {
  id: string;
  /** What a payment names it by. */
  identifier: string;
  method: string;
  label: string;
  zip?: string;
  card?: { brand: string; lastFour: string; kind: 'DEBIT' | 'CREDIT'; isPrepaid: boolean; isGiftCard: boolean };
  /** Why the player can't use it now. */
  hiddenReasons: string[];
}

export interface PaymentProfile {
  options: SavedOption[];
  canDeposit: boolean;
  canWithdraw: boolean;
  /** They linked a bank at the linking provider before, and prove that by a code. */
  hasLinkedBank: boolean;
  /** Whose fields take a new card. */
  cardProvider: 'nuvei' | 'checkout';
  /** What they paid in before the world began, and can have sent back. */
  refundableCents: { method: string; description: string; cents: number; daysAgo: number }[];
}

type OptionSeed = Omit<SavedOption, 'id' | 'identifier' | 'hiddenReasons'> & Partial<SavedOption>;

function card(brand: string, lastFour: string, more: Partial<SavedOption> = {}): OptionSeed {
  const details = { brand, lastFour, kind: 'DEBIT' as const, isPrepaid: false, isGiftCard: false };
  return { method: 'Cards', label: `${brand} ending in ${lastFour}`, zip: '39201', card: details, ...more };
}

const paypal = (player: Player, more: Partial<SavedOption> = {}): OptionSeed => ({
  method: 'PayPal',
  label: player.profile.email,
  ...more,
});

const savedBy = (player: Player): OptionSeed[] => {
  const zip = player.profile.postCode;
  // Nobody has paid yet who has only just signed up.
  if (player.status === 'new') return [];
  switch (player.username.split('@')[0]) {
    case 'paula':
      return [
        card('Mastercard', '5100', { hiddenReasons: ['expired'] }),
        paypal(player, { hiddenReasons: ['ppsuspended'] }),
        card('Visa', '4242'),
      ];
    case 'rhea':
      return [card('Visa', '1881'), { method: 'Venmo', label: '@rhea-sample' }, card('Amex', '0005')];
    default:
      return [card('Visa', '4242', { zip }), paypal(player)];
  }
};

export function createProfile(player: Player): PaymentProfile {
  const name = player.username.split('@')[0];
  return {
    options: savedBy(player).map((seed, index) => ({
      hiddenReasons: [],
      id: `upo-${player.globalId.slice(-4)}-${index + 1}`,
      identifier: `token-${player.globalId.slice(-4)}-${index + 1}`,
      ...seed,
    })),
    canDeposit: name !== 'dora',
    canWithdraw: true,
    hasLinkedBank: name === 'paula',
    cardProvider: name === 'rhea' ? 'checkout' : 'nuvei',
    refundableCents:
      name === 'rhea'
        ? [
            { method: 'Visa', description: 'Visa **1881', cents: 5000, daysAgo: 2 },
            { method: 'Venmo', description: 'Venmo @rhea-sample', cents: 2500, daysAgo: 5 },
          ]
        : [],
  };
}
