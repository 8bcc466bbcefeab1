/*
 * Draws an athlete as an SVG string. Each choice is taken from a SHA-1 digest of the athlete's id,
 * so nothing has to be stored to get the same face again. The tables hold colours and path data;
 * drawPortrait spends one digest byte per choice and layers the parts from the hair behind the
 * head to the eyes in front. The choices share one list of bytes, so adding, removing or moving
 * one changes the faces that existing ids get.
 */
import { createHash } from 'node:crypto';
import type { Athlete } from '../../world/leagues';

/**
 * Pairs of a skin colour and the darker shade used for neck and ears. Their order counts:
 * drawPortrait lets only the first two pairs have any hair colour.
 */
const SKIN = [
  ['#F3CFB3', '#E0B091'],
  ['#E8B98F', '#D09C70'],
  ['#CF9A6B', '#B57F52'],
  ['#A86F46', '#8E5934'],
  ['#7F5033', '#683E25'],
  ['#5F3B27', '#4B2C1B'],
] as const;
const DARK_HAIR = ['#1B1614', '#2C1E17'];
const ANY_HAIR = [...DARK_HAIR, '#4A2F1D', '#6E4523', '#B98B47', '#8F4420'];
const KITS = ['#1D4FB8', '#0B7A83', '#CE2333', '#14284B', '#178A4A', '#51308F', '#EE6A1F'];

/** What lies behind the head, and what in front. */
const HAIR = {
  male: [
    ['', 'M31 43c-2-17 6-25 17-25s19 8 17 25c-1-6-3-10-5-13-7 2-17 2-24 0-2 3-4 7-5 13z'],
    ['', 'M31 44c-5-16 0-28 13-30 6-2 14-1 19 3 5 6 4 17 2 27-1-7-3-11-6-15-7 4-15 4-22 2-3 3-5 7-6 13z'],
    [
      'M48 11c14 0 22 9 22 20 0 6-2 11-5 14H31c-3-3-5-8-5-14 0-11 8-20 22-20z',
      'M31 42c-1-15 6-22 17-22s18 7 17 22l-4-11H35z',
    ],
    [
      'M29 36c0-13 8-20 19-20s19 7 19 20l2 26H27z',
      'M31 45c-3-18 6-27 17-27s20 9 17 27c-3-9-9-13-15-17-7 4-16 8-19 17z',
    ],
    ['', 'M31.5 40c-1-13 6-20 16.5-20s17.5 7 16.5 20l-3.5-9c-8-3-18-3-26 0z'],
  ],
  female: [
    [
      'M27 38c0-15 9-22 21-22s21 7 21 22l3 34H24z',
      'M30 47c-3-19 6-29 18-29s21 10 18 29c-3-9-8-15-12-18-6 7-19 8-24 18z',
    ],
    ['M48 6a9 9 0 1 1 0 18 9 9 0 0 1 0-18z', 'M31 45c-3-18 6-27 17-27s20 9 17 27c-2-10-8-16-17-16s-15 6-17 16z'],
    [
      'M58 22c14-2 18 12 16 24-1 9 1 16 3 21-10-1-14-12-13-24z',
      'M31 45c-3-18 6-27 17-27s20 9 17 27c-4-11-14-11-23-16-6 3-9 9-11 16z',
    ],
    [
      'M48 11c16 0 25 11 25 25 0 11-5 20-13 23H36c-8-3-13-12-13-23 0-14 9-25 25-25z',
      'M31 44c-2-17 6-25 17-25s19 8 17 25c-3-10-9-14-17-14s-14 4-17 14z',
    ],
  ],
} as const;

/**
 * Whole elements, unlike the bare path data in HAIR, because they carry their own opacity or fill
 * rule. They set no fill and so take the hair colour from the group around them.
 */
const BEARDS = [
  '',
  '',
  '<path opacity=".28" d="M32 47c2 5 5 7 8 6 5-3 11-3 16 0 3 1 6-1 8-6 0 12-7 20-16 20s-16-8-16-20z"/>',
  '<path fill-rule="evenodd" d="M31.5 45c2 6 5 9 8 8 5-3 12-3 17 0 3 1 6-2 8-8 1 14-6 24-16.5 24s-17.5-10-16.5-24zM42 55.5c0 6 12 6 12 0-3-1-9-1-12 0z"/>',
];

/** Head and shoulders in the team's colours, on nothing. The same athlete always looks the same. */
export function drawPortrait({ id, gender, team }: Athlete): string {
  const genes = [...createHash('sha1').update(id).digest()];
  // Takes bytes off the end of the digest: a byte of 200 with six options gives 200 % 6 = 2, the
  // third option. The digest has 20 bytes and a portrait uses at most six, so pop finds one.
  const pick = <T>(options: readonly T[]) => options[genes.pop()! % options.length]!;
  const tone = pick(SKIN);
  const [skin, shade] = tone;
  // The search by indexOf works because pick returns the very pair that stands in SKIN, not a
  // copy.
  const hair = pick(SKIN.indexOf(tone) < 2 ? ANY_HAIR : DARK_HAIR);
  const [behind, inFront] = pick<readonly [string, string]>(HAIR[gender]);
  // The kit is picked only when the team brings no colours. That costs one byte more, so the mouth
  // and a man's beard then come from other bytes than they would with a team.
  const [shirt, trim] = team?.colors ?? [pick(KITS), '#FFFFFF'];
  const isMale = gender === 'male';
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="4 4 88 88" width="192" height="192">
<path fill="${hair}" d="${behind}"/>
<path fill="${shirt}" d="${isMale ? 'M6 96c0-16 10-21 31-26h22c21 5 31 10 31 26z' : 'M13 96c0-15 8-20 26-25h18c18 5 26 10 26 25z'}"/>
<path fill="${trim}" d="M35 70.6l5-1.6h16l5 1.6C60 79 55 84 48 86c-7-2-12-7-13-15.4z"/>
<path fill="${shade}" d="${isMale ? 'M38.5 56h19v14c-1 6-5 10-9.5 11.5C43.5 80 39.5 76 38.5 70z' : 'M41 56h14v14c0 6-3 10-7 11.5C44 80 41 76 41 70z'}"/>
<g fill="${shade}"><ellipse cx="31.5" cy="46" rx="3" ry="4.5"/><ellipse cx="64.5" cy="46" rx="3" ry="4.5"/></g>
<path fill="${skin}" d="M32 38c0-11 7-17 16-17s16 6 16 17v9c0 ${isMale ? '12-8 19-16 19s-16-7-16-19' : '10-9 18-16 18s-16-8-16-18'}z"/>
<g fill="${hair}">${isMale ? pick(BEARDS) : ''}<path d="${inFront}"/></g>
<g fill="none" stroke-linecap="round">
<path stroke="${hair}" stroke-width="${isMale ? 1.8 : 1.2}" d="M37.5 39.5q3.5-2 7-.5M58.5 39.5q-3.5-2-7-.5"/>
<path stroke="${shade}" stroke-width="1.5" d="M45.5 50.5q2.5 2 5 0"/>
<path stroke="${isMale ? '#3B1D15' : '#9B3338'}" stroke-opacity=".75" stroke-width="${isMale ? 1.3 : 1.9}" d="M43.5 56.5q4.5 ${pick([1.5, 2.5, 3.5])} 9 0"/>
</g>
<g fill="#1B1614"><circle cx="41.2" cy="44" r="1.7"/><circle cx="54.8" cy="44" r="1.7"/></g>
</svg>`;
}
