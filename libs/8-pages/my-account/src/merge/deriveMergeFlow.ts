/*
 * Turns the match answer of the platform into what the merge screens need: the options per leg,
 * whether a leg has to be asked, the ids to merge, the universes and the intro texts. Everything
 * is computed from the argument, with no state kept. A leg is asked when more than one distinct
 * value is left after removing duplicates.
 */
import type { AccountMatchResponse } from '@varantis/core-auth';

/** An address or a number that the merged account may keep, and the account it comes from. */
export interface MergeOption {
  globalId: string;
  value: string;
}

/**
 * Keeps the first candidate for each key and drops empty values. Sorting comes after that, so the
 * order of the input decides which spelling wins, and the alphabet decides the order on screen.
 * The filter makes a new array, so sorting leaves the input as it was.
 */
function dedupeAndSort(candidates: MergeOption[], keyOf: (value: string) => string): MergeOption[] {
  const known = new Set<string>();
  return candidates
    .filter(({ value }) => {
      const key = keyOf(value);
      if (!value || known.has(key)) return false;
      known.add(key);
      return true;
    })
    .sort((one, other) => one.value.localeCompare(other.value));
}

function introCopy(email: boolean, phone: boolean): { ctaTitle: string; bottomText: string } {
  const end = 'merge your accounts and enjoy a simplified gaming experience!';
  if (email && phone) {
    return {
      ctaTitle: 'Confirm Email & Phone',
      bottomText: `Confirm your email address and phone number to ${end}`,
    };
  }
  if (email) return { ctaTitle: 'Confirm Email', bottomText: `Confirm your email address to ${end}` };
  if (phone) return { ctaTitle: 'Confirm Phone', bottomText: `Confirm your phone number to ${end}` };
  return { ctaTitle: 'Merge Accounts', bottomText: 'Merge accounts and enjoy a simplified gaming experience!' };
}

/** What the merge has to ask, from what the platform found about this player. */
export function deriveMergeFlow({ matchTarget, targetMatches }: AccountMatchResponse) {
  const optionsOf = (field: 'email' | 'phone', keyOf: (value: string) => string) =>
    dedupeAndSort(
      [
        { globalId: matchTarget.globalId, value: matchTarget[field] },
        ...targetMatches.map(({ globalId, mismatchingFields }) => ({
          globalId,
          value: mismatchingFields?.[field] ?? '',
        })),
      ],
      keyOf,
    );
  const emailOptions = optionsOf('email', (value) => value.toLowerCase());
  const phoneOptions = optionsOf('phone', (value) => value);
  const requiresEmailConfirm = emailOptions.length > 1;
  const requiresPhoneConfirm = phoneOptions.length > 1;
  // Sets remove repeats within each list, and the filter removes what the player has already. So
  // allUniverses holds each universe once, the player's own first.
  const own = new Set(matchTarget.universes);
  const matchUniverses = [...new Set(targetMatches.flatMap(({ universes }) => universes))].filter(
    (universe) => !own.has(universe),
  );
  return {
    emailOptions,
    phoneOptions,
    requiresEmailConfirm,
    requiresPhoneConfirm,
    globalIds: [matchTarget.globalId, ...targetMatches.map(({ globalId }) => globalId)],
    matchUniverses,
    allUniverses: [...own, ...matchUniverses],
    ...introCopy(requiresEmailConfirm, requiresPhoneConfirm),
  };
}

export type MergeFlow = ReturnType<typeof deriveMergeFlow>;
