/*
 * Builds a catalogue of casino games once, when the module loads, and offers lookups on it. Short
 * rows hold what differs from game to game, and make turns them into full games: it adds limits by
 * kind, jackpot and brand by the game's name, and the id and figures by the row's place in its
 * list. Names and row order therefore act as keys, so renaming a game can cut it off from its
 * jackpot or brand, and moving it gives it another id. The resulting objects are shared by whoever
 * imports them, so a changed field shows everywhere.
 */
import type { CasinoBrandName } from '@varantis/core-buildtime-config';

/** The rooms of the lobby that a game belongs to. */
type GameKind = 'slots' | 'table' | 'live' | 'arcade';

export interface Game {
  /**
   * A number written as text, unique over all kinds. Lookups compare it strictly, so the number
   * 101 would not find "101".
   */
  id: string;
  name: string;
  /**
   * More than a label: make takes the limits from it and decides by it whether there is a demo.
   */
  kind: GameKind;
  /** As the services name the studio. The app picks the page's vocabulary by it. */
  supplier: string;
  /** What a game's picture shows, and the two colours behind it. */
  motif: Motif;
  /**
   * The row's "from" colour comes first, then its "to" colour.
   */
  colors: readonly [string, string];
  /**
   * Whole cents, like maxCents: 10 is a dime. Both come from the kind, so two games of one kind
   * have the same limits.
   */
  minCents: number;
  maxCents: number;
  /** What comes back of a dollar in the long run, and how rarely a round wins. */
  returnToPlayer: number;
  volatility: 'low' | 'medium' | 'high';
  /** Games with the same jackpot climb together. */
  jackpotId?: string;
  hasDemo: boolean;
  /** The one brand in whose app it is offered. Most games are in all of them. */
  onlyAt?: CasinoBrandName;
  /** Days since it was added. */
  age: number;
  about: string;
}

/**
 * A closed list, so a misspelled motif in a row fails to compile instead of reaching the page.
 */
export type Motif =
  | 'gem'
  | 'crown'
  | 'fish'
  | 'sun'
  | 'dragon'
  | 'cards'
  | 'wheel'
  | 'dice'
  | 'coin'
  | 'star'
  | 'fruit'
  | 'bell'
  | 'moon'
  | 'rocket'
  | 'leaf'
  | 'mask'
  | 'anchor'
  | 'flame'
  | 'snow'
  | 'owl';

/**
 * Labels in a tuple are only for reading; the order is what counts. The compiler catches a wrong
 * motif, but two swapped strings, such as name and supplier or the two colours, still fit the
 * type.
 */
type Row = readonly [name: string, supplier: string, motif: Motif, from: string, to: string, about: string];

/**
 * Add new rows at the end. A row put on top would shift the rest: Lucky Reef would go from id 101
 * to 102, from a return of 0.94 to 0.95, from low to medium volatility and from age 0 to 11. Ids
 * start at 101 and the tables' at 201, so a 101st slot would share an id with the first table, and
 * findGame would return the slot.
 */
const SLOTS: Row[] = [
  ['Lucky Reef', 'Playngo', 'fish', '#0E7C9B', '#052B45', 'Pearls stay on the reels until the tide turns.'],
  ['Crown of Embers', 'IGT', 'crown', '#B5371F', '#3A0A0A', 'Every crown that lands lights one more way to win.'],
  ['Moonlit Orchard', 'NetEnt', 'moon', '#4B3FA3', '#130F36', 'Ripe fruit falls at midnight and pays where it lands.'],
  [
    'Dragon Post Office',
    'Skywind',
    'dragon',
    '#1E8A56',
    '#07301F',
    'Letters bring wilds, and the express brings ten spins.',
  ],
  ['Gem Cartel', 'Bragg', 'gem', '#8F2FB8', '#2A0B45', 'Stones of one color burst, and new ones drop in.'],
  ['Solar Sevens', 'Wazdan', 'sun', '#E08A12', '#5C2203', 'Three reels, five lines, and a sun that doubles.'],
  ['Owls of Fortune', 'AGS', 'owl', '#5B6B2F', '#1B2410', 'Five owls watch the reels. Wake them all.'],
  ['Harbor Lights', 'Awager', 'anchor', '#2A5FA8', '#0A1C3B', 'Ships carry cash prizes from one spin to the next.'],
  ['The Masked Ballroom', 'IGT', 'mask', '#A3265C', '#330A21', 'Behind each mask hides a multiplier.'],
  [
    'Fire in the Fields',
    'Playngo',
    'flame',
    '#C94C17',
    '#42120A',
    'A spark spreads over the reels and turns fields wild.',
  ],
  ['Frozen Assets', 'NetEnt', 'snow', '#3C9CC9', '#0D2F4A', 'Coins freeze in place while the rest spins again.'],
  [
    'Bells of Bellweather',
    'Wazdan',
    'bell',
    '#C79A1B',
    '#4A2E05',
    'A small town, a big clock, and a bell on the hour.',
  ],
  [
    'Rocket Garden',
    'Skywind',
    'rocket',
    '#5046C7',
    '#15113F',
    'What grows here takes off: wins climb before they land.',
  ],
  ['Forest Dividend', 'Bragg', 'leaf', '#2F8F4E', '#0C2E1A', 'Roots join winning symbols into one long line.'],
  ['Five Star Diner', 'AGS', 'star', '#C73A3A', '#3D0F17', 'Order up: each plate of stars adds a free spin.'],
  ['Coin Carousel', 'Awager', 'coin', '#BF8A1F', '#44270A', 'A ring of coins turns after every win.'],
  ['Fruit Union', 'Wazdan', 'fruit', '#D0405E', '#450D25', 'Cherries, plums and lemons, as simple as they come.'],
  ['Dragon Night Shift', 'Playngo', 'dragon', '#6C3BC2', '#1E0F45', 'After dark the dragon works for you.'],
  ['Crown Jewelers', 'NetEnt', 'crown', '#2C7F8C', '#0A2A33', 'Set three stones to crown a prize.'],
  ['Deep Sea Ledger', 'IGT', 'fish', '#16697A', '#082531', 'The deeper the reels go, the higher they pay.'],
  ['Sunset Strip Spins', 'Skywind', 'sun', '#E0632E', '#53154A', 'Cruise past neon signs that stay lit.'],
  ['Starfall Saloon', 'Bragg', 'star', '#8C5A2B', '#2C170B', 'Shoot for the stars above the swinging doors.'],
  ['Winter Wagon', 'Awager', 'snow', '#6F8FB8', '#1D2C47', 'A wagon of gifts crosses the reels.'],
  ['Mask of the Maker', 'AGS', 'mask', '#2F6F5E', '#0B2721', 'Carve a mask out of four pieces.'],
  ['Vozara Falls', 'Dominara Creative VRN', 'gem', '#1C74C4', '#08264A', 'Water carries gems down and keeps the best.'],
  [
    'Builder Bonanza',
    'Dominara Creative VRN',
    'coin',
    '#D07A1E',
    '#452006',
    'Raise the tower, floor by floor, for bigger prizes.',
  ],
  ['Leaf & Ladder', 'Playngo', 'leaf', '#5C9E31', '#1B3610', 'Climb with every win, and slide for a second chance.'],
  ['Bell Tower Megaways', 'Skywind', 'bell', '#9A3F8F', '#310F2E', 'Up to 117,649 ways, and a bell that opens more.'],
  ['Comet Commander', 'NetEnt', 'rocket', '#34508F', '#0C1430', 'Steer comets into each other for chain wins.'],
  ['Orchard Express', 'IGT', 'fruit', '#4F9C3B', '#17330F', 'The fruit train stops wherever it pays.'],
  ['Lantern Lake', 'Bragg', 'flame', '#C46A2B', '#2A1A3F', 'Lanterns drift over the reels and light the way.'],
  ['Silver Owl', 'Wazdan', 'owl', '#6E7C91', '#1D2431', 'Quiet reels, sharp eyes, silver wilds.'],
  ['Midnight Mint', 'AGS', 'moon', '#2B8C7E', '#0A2B2B', 'The mint strikes new coins at twelve.'],
  ['Anchor & Ace', 'Awager', 'anchor', '#B03B3B', '#2F0E1A', 'A sailor, a deck of cards, and calm seas.'],
];

/**
 * The index starts at 0 again here, and the figures follow it, not the rules of the game. American
 * Roulette has index 6, so it gets id 207, a return of 0.95, low volatility and an age of 66 days.
 */
const TABLES: Row[] = [
  ['Classic Blackjack', 'IGT', 'cards', '#1F7A4D', '#08281A', 'Six decks. The dealer stands on all 17s.'],
  ['European Roulette', 'NetEnt', 'wheel', '#A02835', '#2E0A10', 'One zero, and every bet on the table.'],
  ['Baccarat Royale', 'Playngo', 'cards', '#27517F', '#0B1A2E', 'Player, banker or tie.'],
  ['Dice Parlor', 'Bragg', 'dice', '#A3641F', '#301A07', 'Two dice, one line, no waiting for a seat.'],
  ['Double Deck Blackjack', 'AGS', 'cards', '#2D6A6A', '#0B2323', 'Two decks, and late surrender.'],
  ['Three Card Pursuit', 'Wazdan', 'cards', '#6B2F8A', '#210D2C', 'Your three cards against the dealer’s.'],
  ['American Roulette', 'IGT', 'wheel', '#7A2222', '#1F0808', 'Zero and double zero, with a racetrack for neighbors.'],
  ['Casino War Room', 'Skywind', 'cards', '#8A4B1F', '#281306', 'The higher card wins. That is all.'],
  ['Pai Gow Pavilion', 'Awager', 'dice', '#B38322', '#33210A', 'Split seven cards into two good hands.'],
  ['Video Poker Classic', 'IGT', 'cards', '#3350A0', '#0D1531', 'Jacks or better, five cards, one draw.'],
];

/**
 * Ids run from 301. Live Baccarat, at index 4, becomes 305 with a return of 0.98 and medium
 * volatility.
 */
const LIVE: Row[] = [
  ['Live Blackjack A', 'Evolution', 'cards', '#155E3F', '#061D14', 'A real table, a real dealer, seven seats.'],
  [
    'Live Blackjack VIP',
    'Evolution',
    'cards',
    '#7C5A13',
    '#241A05',
    'Higher limits, and a table that knows your name.',
  ],
  ['Live Roulette', 'Evolution', 'wheel', '#8B1E2D', '#27070C', 'The wheel turns every forty seconds.'],
  ['Lightning Wheel Live', 'Evolution', 'wheel', '#3D3AA8', '#0F0E33', 'Lucky numbers pay up to five hundred times.'],
  ['Live Baccarat', 'DGC', 'cards', '#1E4E7A', '#081A2B', 'Squeeze the cards with the dealer.'],
  ['Live Dice Night', 'DGC', 'dice', '#6E2B6B', '#210B20', 'Three dice under a glass dome.'],
  ['Game Show: Big Spin', 'Evolution', 'star', '#C7452B', '#3B0F20', 'A host, a giant wheel, and four bonus rounds.'],
  ['Live Poker Table', 'Evolution', 'cards', '#245B5B', '#0A1F1F', 'Play your hand against the house.'],
];

/**
 * Ids run from 401. Being the last list, it can grow past 100 rows without meeting another kind,
 * but must stay clear of 907, which the Treasure Vault has.
 */
const ARCADE: Row[] = [
  ['Crash Orbit', 'Skywind', 'rocket', '#2B2F86', '#0B0C28', 'Leave the ship before it flies away.'],
  ['Plinko Peaks', 'Bragg', 'coin', '#2E8AA0', '#0A2830', 'Drop a ball and watch it choose.'],
  ['Scratch & Sparkle', 'Wazdan', 'gem', '#B83E86', '#3A0D2B', 'Three alike under nine fields.'],
  ['Keno Corner', 'IGT', 'star', '#387A39', '#0F2710', 'Pick up to ten numbers of eighty.'],
  ['Bingo Boulevard', 'Playngo', 'bell', '#C9702C', '#3D1C0A', 'Thirty balls, four cards, one good shout.'],
  ['Mine Your Luck', 'Awager', 'gem', '#5A6472', '#171B22', 'Gems pay, and the next field may end it.'],
  ['Penny Pinball', 'AGS', 'coin', '#A02F6B', '#2F0C20', 'Bumpers multiply what you put in.'],
  ['Wheel of Wares', 'NetEnt', 'wheel', '#C08A1C', '#382306', 'One spin, fifty-four fields.'],
];

/**
 * In cents, lowest bet first: a slot takes $0.10 to $100, a live table $5 to $2,500. The Record
 * type demands an entry for each kind, so a new GameKind does not compile until it has limits
 * here.
 */
const LIMITS: Record<GameKind, readonly [minCents: number, maxCents: number]> = {
  slots: [10, 10_000],
  table: [100, 50_000],
  live: [500, 250_000],
  arcade: [10, 5_000],
};

/** By the slots that pay into them: these climb together. The highest comes first. */
const JACKPOTS: Record<string, readonly string[]> = {
  'reef-royal': ['Lucky Reef', 'Deep Sea Ledger', 'Harbor Lights', 'Anchor & Ace'],
  'mint-mega': ['Midnight Mint', 'Moonlit Orchard', 'Silver Owl', 'Owls of Fortune'],
  'ember-grand': ['Crown of Embers', 'Fire in the Fields', 'Lantern Lake', 'Dragon Night Shift'],
  'vozara-major': ['Vozara Falls', 'Builder Bonanza', 'Gem Cartel', 'Crown Jewelers'],
  'carousel-mini': ['Coin Carousel', 'Fruit Union', 'Solar Sevens', 'Bells of Bellweather'],
  'bell-tower': ['Bell Tower Megaways'],
  'first-comet': ['Comet Commander'],
};

/**
 * Keyed by the exact name in the row. A name that matches no row has no effect and raises no
 * error, and the game it was meant for stays without a brand, which means it is offered in all
 * apps.
 */
const ONLY_AT: Record<string, CasinoBrandName> = {
  'Leaf & Ladder': 'Meridane',
  'Mask of the Maker': 'Varantis Orlenza Online',
  'Winter Wagon': 'Quenmark',
};

/**
 * The const assertion keeps the three literal types; as plain strings they would not fit Game's
 * volatility.
 */
const VOLATILITIES = ['low', 'medium', 'high'] as const;

/**
 * Turns rows into games in the same order, numbering them upwards from firstId. Everything is
 * derived from the kind, the name and the index, without chance, so each start of the program
 * gives the same games.
 */
function make(kind: GameKind, rows: readonly Row[], firstId: number): Game[] {
  const [minCents, maxCents] = LIMITS[kind];
  // Returns cycle through 0.94 to 0.98 every five rows and volatility every three, so the pairs
  // repeat only after fifteen. Ages step by 11 days and wrap at 90: index 8 gives 88, index 9
  // gives 9. The jackpot is the first whose list has the name, and undefined when none has. Deep
  // Sea Ledger, at index 19, gets id 120, 0.98, medium, "reef-royal" and 29 days.
  return rows.map(([name, supplier, motif, from, to, about], index) => ({
    id: String(firstId + index),
    name,
    kind,
    supplier,
    motif,
    colors: [from, to],
    minCents,
    maxCents,
    returnToPlayer: 0.94 + (index % 5) / 100,
    volatility: VOLATILITIES[index % 3]!,
    jackpotId: Object.keys(JACKPOTS).find((id) => JACKPOTS[id]!.includes(name)),
    // A live table has a dealer, and nobody plays there for nothing.
    hasDemo: kind !== 'live',
    onlyAt: ONLY_AT[name],
    age: (index * 11) % 90,
    about,
  }));
}

/** Sixty games, none of which exists elsewhere. */
export const GAMES: readonly Game[] = [
  ...make('slots', SLOTS, 101),
  ...make('table', TABLES, 201),
  ...make('live', LIVE, 301),
  ...make('arcade', ARCADE, 401),
];

/**
 * Goes through the jackpots in the order of JACKPOTS and leaves out games without one. Within a
 * jackpot the games keep the order of the argument, not that of the names listed there: from
 * GAMES, Harbor Lights (108) comes before Deep Sea Ledger (120).
 */
export const jackpotGames = (games: readonly Game[]): Game[] =>
  Object.keys(JACKPOTS).flatMap((id) => games.filter(({ jackpotId }) => jackpotId === id));

/** Played with picks and never for money, so the lobby doesn't have it. The editors' banner of it has the same id. */
export const TREASURE_VAULT: Game = {
  ...make(
    'slots',
    [['Treasure Vault', 'Bragg', 'gem', '#5B3AA8', '#150F3A', 'Three chests alike hold a prize.']],
    907,
  )[0]!,
  hasDemo: false,
};

/**
 * Checks the vault separately because GAMES doesn't contain it. An unknown id gives undefined,
 * which callers have to handle.
 */
export const findGame = (id: string): Game | undefined =>
  id === TREASURE_VAULT.id ? TREASURE_VAULT : GAMES.find((game) => game.id === id);
