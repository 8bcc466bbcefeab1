/**
 * Builds a Lottie animation as a plain object: three gems stand in a row and hop one after
 * another. `still` and `soft` supply the property and easing shapes, `facet` turns polygons into
 * filled groups, and `gem` makes one layer from each colour, using the colour's position for both
 * place and timing.
 */
const LASTS = 48;
const still = (k: unknown) => ({ a: 0, k });
const soft = { i: { x: [0.4], y: [1] }, o: { x: [0.5], y: [0] } };

const facet = (points: number[][], color: number[], opacity = 100) => {
  const straight = points.map(() => [0, 0]);
  return {
    ty: 'gr',
    it: [
      { ty: 'sh', ks: still({ c: true, v: points, i: straight, o: straight }) },
      { ty: 'fl', c: still([...color, 1]), o: still(opacity), r: 1 },
      { ty: 'tr', p: still([0, 0]), a: still([0, 0]), s: still([100, 100]), r: still(0), o: still(100) },
    ],
  };
};

// oxfmt-ignore
const OUTLINE = [[-22, -30], [22, -30], [40, -8], [0, 34], [-40, -8]];
// oxfmt-ignore
const SHINE = [[-20, -28], [-4, -28], [-12, -8], [-36, -8]];

/** A gem that hops when it is its turn. */
function gem(color: number[], index: number) {
  // Centres fall at 60, 150 and 240 in a width of 300, so a fourth colour would land at 330,
  // outside the picture.
  const x = 60 + index * 90;
  // Each gem starts 8 frames after its neighbour. The third runs from frame 16 to 36, which leaves
  // 12 of the 48 frames at rest before a loop starts again.
  const hops = [
    [index * 8, 112],
    [index * 8 + 10, 60],
    [index * 8 + 20, 112],
  ];
  return {
    ddd: 0,
    ind: index + 1,
    ty: 4,
    sr: 1,
    ks: {
      o: still(100),
      r: still(0),
      p: { a: 1, k: hops.map(([t, y]) => ({ t, s: [x, y], ...soft })) },
      a: still([0, 0, 0]),
      s: still([85, 85]),
    },
    ao: 0,
    shapes: [facet(SHINE, [1, 1, 1], 60), facet(OUTLINE, color)],
    ip: 0,
    op: LASTS,
    st: 0,
    bm: 0,
  };
}

const COLORS = [
  [0.93, 0.3, 0.42],
  [0.3, 0.75, 0.62],
  [0.45, 0.42, 0.95],
];

/** The vector animation that a studio made for the wait for its game. */
export const hoppingGems = {
  v: '5.7.0',
  fr: 30,
  ip: 0,
  op: LASTS,
  w: 300,
  h: 160,
  assets: [],
  layers: COLORS.map(gem),
};
