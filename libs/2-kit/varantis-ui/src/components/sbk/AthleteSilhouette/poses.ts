/**
 * Draws athletes as SVG text from a few joints per sport and picks the one nearest to a request.
 * While the module loads, `draw` turns each figure into as many leaning poses as `sets` allows,
 * and the results are kept by key. `getActionAssets` then just looks keys up, going from the exact
 * gender and position to looser ones. Points are in the units of the viewBox, with y growing
 * downwards.
 */
type Point = readonly [number, number];

interface Figure {
  head: Point;
  /** Neck and hip. */
  trunk: readonly [Point, Point];
  /** Elbow and hand, knee and foot. */
  arms: readonly (readonly [Point, Point])[];
  /**
   * The thigh, from hip to knee, is drawn as kit and the rest of the leg as skin.
   */
  legs: readonly (readonly [Point, Point])[];
  /** Ball, stick or racket. */
  gear: string;
}

/** A stroke as a filled shape with round ends, thinner towards its end. */
function limb([x1, y1]: Point, [x2, y2]: Point, from: number, to: number): string {
  // The two points must differ: a length of 0 would put NaN into the path.
  const length = Math.hypot(x2 - x1, y2 - y1);
  // The unit vector square to the stroke. From (0, 0) to (10, 0) it is (0, -1), so a `from` of 4
  // starts the outline at (0, -4).
  const [across, down] = [(y2 - y1) / length, (x1 - x2) / length];
  const at = (x: number, y: number, side: number) =>
    `${(x + across * side).toFixed(1)} ${(y + down * side).toFixed(1)}`;
  // Down one side, round the end, back along the other side and round the start. The sweep flag of
  // 1 makes both caps bulge outwards.
  return `<path d="M${at(x1, y1, from)}L${at(x2, y2, to)}A${to} ${to} 0 0 1 ${at(x2, y2, -to)}L${at(x1, y1, -from)}A${from} ${from} 0 0 1 ${at(x1, y1, from)}z"/>`;
}

const disc = ([x, y]: Point, radius: number) => `<circle cx="${x}" cy="${y}" r="${radius}"/>`;

// oxfmt-ignore
const figures = {
  basketball: { head: [50, 30], trunk: [[48, 44], [44, 68]], arms: [[[62, 34], [70, 20]], [[33, 50], [24, 42]]], legs: [[[62, 76], [56, 95]], [[38, 90], [28, 110]]], gear: disc([76, 12], 8) },
  football: { head: [60, 24], trunk: [[55, 39], [45, 65]], arms: [[[68, 49], [84, 44]], [[37, 42], [34, 55]]], legs: [[[64, 78], [60, 102]], [[36, 86], [16, 94]]], gear: '<ellipse cx="29" cy="57" rx="9" ry="5.5"/>' },
  icehockey: { head: [62, 32], trunk: [[54, 45], [36, 64]], arms: [[[60, 60], [67, 74]], [[44, 56], [56, 58]]], legs: [[[50, 82], [43, 106]], [[26, 84], [11, 101]]], gear: limb([52, 53], [84, 104], 1.5, 1.5) + limb([84, 104], [95, 105], 2, 2) },
  soccer: { head: [43, 20], trunk: [[43, 35], [47, 62]], arms: [[[58, 37], [72, 30]], [[27, 42], [17, 53]]], legs: [[[64, 74], [79, 91]], [[40, 85], [34, 108]]], gear: disc([88, 101], 7) },
  tennis: { head: [48, 32], trunk: [[48, 46], [48, 70]], arms: [[[63, 42], [72, 31]], [[33, 50], [20, 44]]], legs: [[[62, 87], [66, 110]], [[39, 90], [24, 107]]], gear: limb([72, 31], [79, 20], 1.5, 1.5) + disc([83, 13], 8) },
} satisfies Record<string, Figure>;

/** "st0" takes the primary colour, "st1" the secondary. The poses of a sport differ in how far its figure leans. */
function draw({ head, trunk: [neck, hip], arms, legs, gear }: Figure, pose: number): string {
  // Odd poses lean one way and even ones the other, further with each pair: 0, 3, -3, 6, -6, 9,
  // -9, 12 degrees for poses 0 to 7.
  const lean = Math.ceil(pose / 2) * (pose % 2 ? 3 : -3);
  const skin = [
    disc(head, 7.5),
    ...arms.flatMap(([elbow, hand]) => [limb(neck, elbow, 4.5, 3.4), limb(elbow, hand, 3.4, 2.6)]),
    ...legs.map(([knee, foot]) => limb(knee, foot, 4.5, 3)),
    gear,
  ];
  // Trunk and thighs. They are painted after the skin and so cover its ends at neck and knee.
  const kit = [limb(neck, hip, 8.5, 7), ...legs.map(([knee]) => limb(hip, knee, 7, 5))];
  // The class attributes must keep this exact spelling, since `ActionSilhouette` replaces them as
  // text with the fills.
  return `<svg viewBox="-6 -4 112 124"><g transform="rotate(${lean} 50 60)"><g class="st1">${skin.join('')}</g><g class="st0">${kit.join('')}</g></g></svg>`;
}

/**
 * The last number is how many poses a set has. Order counts within a sport: its first set supplies
 * the pose of last resort.
 */
const sets: [keyof typeof figures, gender: string, position: string, poses: number][] = [
  ['basketball', 'female', 'any', 8],
  ['basketball', 'male', 'any', 8],
  ['football', 'male', 'any', 2],
  ['icehockey', 'male', 'any', 8],
  ['icehockey', 'male', 'goalie', 4],
  ['soccer', 'female', 'any', 4],
  ['soccer', 'male', 'any', 8],
  ['tennis', 'female', 'any', 8],
  ['tennis', 'male', 'any', 7],
];

const PREFIX = 'silhouette_action_';
/**
 * Poses count from 0 and keys from 01: pose 6 ends in "_07".
 */
const keyOf = (set: string, pose: number) => `${PREFIX}${set}_default_${String(pose + 1).padStart(2, '0')}`;

/** Pose key to SVG text. "football" is American football here, unlike in the feed. */
const actionSilhouetteBundle: Record<string, string> = Object.fromEntries(
  sets.flatMap(([sport, gender, position, poses]) =>
    Array.from({ length: poses }, (_, pose) => [
      keyOf(`${sport}_${gender}_${position}`, pose),
      draw(figures[sport], pose),
    ]),
  ),
);

/**
 * Takes a sport alone or a whole set. The closing underscore makes the last word match in full.
 */
const keysOf = (start: string) =>
  Object.keys(actionSilhouetteBundle).filter((key) => key.startsWith(`${PREFIX}${start}_`));

/**
 * An unknown sport gives undefined for both results, and nothing is drawn.
 */
export function getActionAssets(sport: string, gender: string, position: string, pose: number | 'random') {
  // From the closest match to the loosest: the position gives way before the gender does.
  const nearest = [`${gender}_${position}`, `${gender}_any`, `male_${position}`, 'male_any'].map(
    (set) => `${sport}_${set}`,
  );
  // Counts the first set that has any poses, so a random index stays within the set it was drawn
  // for.
  const count = nearest.map((set) => keysOf(set).length).find(Boolean) ?? 0;
  const index = pose === 'random' ? Math.floor(Math.random() * count) : pose;
  // The number is kept while the set loosens: hockey goalie 6 is beyond the four goalies and
  // becomes `icehockey_male_any_default_07`. If no set reaches that number, as with football 5,
  // the sport's first pose is used.
  const overlayKey =
    nearest.map((set) => keyOf(set, index)).find((key) => key in actionSilhouetteBundle) ?? keysOf(sport)[0];
  return { overlayKey, svgContent: overlayKey && actionSilhouetteBundle[overlayKey] };
}
