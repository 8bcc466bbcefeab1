/*
 * Decides which pose each athlete of a banner takes. Athletes are reduced to a sport, gender and
 * position, which select a set of poses and its size, and those with the same three form a group.
 * A group starts at an offset, from the variation if there is one and otherwise from a hash of its
 * members, and counts up from there. The results are indexes from 0, split back into the two slots
 * in their original order.
 */
import type { PromoBannerAthlete, PromoBannerProps, PromoBannerSlot } from './types';

const poseCounts: Record<string, number | undefined> = {
  basketball_male_any: 8,
  football_male_any: 2,
  icehockey_male_any: 8,
  icehockey_male_goalie: 4,
  icehockey_female_any: 1,
  soccer_male_any: 8,
  soccer_female_any: 4,
  tennis_male_any: 8,
};

/**
 * Tries the exact set first, then gives up the position before the gender. A female hockey goalie
 * finds female_any with 1 pose and never gets to the 4 of male_goalie. A sport without any set
 * counts as 4.
 */
const getPoseCountForSport = (sport: string, gender: string, position = 'any'): number =>
  [`${gender}_${position}`, `${gender}_any`, `male_${position}`, 'male_any']
    .map((set) => poseCounts[`${sport}_${set}`])
    .find(Boolean) ?? 4;

const sports = new Map([
  ['nfl', 'football'],
  ['collegefootball', 'football'],
  ['nhl', 'icehockey'],
  ['collegehockey', 'icehockey'],
  ['soccer', 'soccer'],
  ['tennis', 'tennis'],
]);

const competitionTypeToSport = (competitionType = '') => sports.get(competitionType.toLowerCase()) ?? 'basketball';

/**
 * An explicit sport wins over the team's competition. A team given as a string has no competition,
 * so without a sport it ends up as basketball. The slots use this too, so that an index is drawn
 * from the set it was counted for.
 */
export const poseSetOf = ({ sport, team, gender, position }: PromoBannerAthlete) => ({
  sport: sport || competitionTypeToSport(typeof team === 'object' ? team.competitionType : undefined),
  gender: gender || 'male',
  position: position?.toLowerCase() === 'g' ? 'goalie' : 'any',
});

const identityOf = ({ name, team = '' }: PromoBannerAthlete) =>
  `${name}|${typeof team === 'string' ? team : team.name}`.toLowerCase();

/**
 * The unsigned shift keeps the hash a whole number from 0 to 2^32 - 1, so the text ab gives 97 *
 * 31 + 98 = 3105. The same line-up gets the same poses on every render.
 */
const stableHash = (text: string) =>
  Array.from(text).reduce((hash, letter) => (hash * 31 + letter.charCodeAt(0)) >>> 0, 0);

const athletesOf = (slot?: PromoBannerSlot) => (slot?.type === 'silhouettes' ? slot.athletes : []);

/** Athletes who share a set of poses get consecutive ones, so that no two of a banner stand alike. */
export function usePoseAllocation({ leadingSlot, trailingSlot, silhouetteVariation }: PromoBannerProps) {
  const leading = athletesOf(leadingSlot);
  const entries = [...leading, ...athletesOf(trailingSlot)].map((athlete) => {
    const { sport, gender, position } = poseSetOf(athlete);
    const count = getPoseCountForSport(sport, gender, position);
    return { identity: identityOf(athlete), poseSetKey: `${sport}_${gender}_${position}`, count };
  });
  // With variation 1, two athletes and 8 poses, the step is 2 and the poses are 2 and 3. A group
  // larger than its set wraps round and repeats poses.
  const poses = entries.map((entry) => {
    const group = entries.filter(({ poseSetKey }) => poseSetKey === entry.poseSetKey);
    // A step that is a multiple of the count would give every variation the same poses.
    const step = group.length % entry.count ? group.length : group.length + 1;
    const offset =
      typeof silhouetteVariation === 'number'
        ? silhouetteVariation * step
        : stableHash(group.map(({ identity }) => identity).join('|'));
    // The remainder of a negative number is negative in JavaScript, hence the second one: an
    // offset of -2 with 8 poses gives 6.
    return (((offset + group.indexOf(entry)) % entry.count) + entry.count) % entry.count;
  });
  return { leadingPoses: poses.slice(0, leading.length), trailingPoses: poses.slice(leading.length) };
}
