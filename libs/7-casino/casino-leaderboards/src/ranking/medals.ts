/**
 * Ranks 1 to 3 have medal colours; any other rank gets an empty object, so callers can spread or
 * destructure the result.
 */
interface Medal {
  borderColor?: string;
  /** One of the kit's tokens. */
  rankIconColor?: string;
}

const MEDALS: Readonly<Record<number, Required<Medal>>> = {
  1: { borderColor: '#fad525', rankIconColor: 'highlight-one' },
  2: { borderColor: '#c0c3c5', rankIconColor: 'fg-moderate' },
  3: { borderColor: '#a5654e', rankIconColor: 'bg-primary-strong' },
};

export const medalOf = (rank: number): Medal => MEDALS[rank] ?? {};
