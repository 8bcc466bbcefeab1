/**
 * Draws a gradient with two circles and a line, choosing colours and position from a number worked
 * out from the path.
 */
const pairs = [
  ['#0B5A41', '#07291E'],
  ['#1648A8', '#0A1730'],
  ['#5F2A8C', '#1F0D30'],
  ['#8A3B12', '#2A1005'],
  ['#7A1230', '#26060F'],
];

/** A calm picture in place of a promotion's artwork: the same address always gives the same one. */
export function drawBanner(path: string): string {
  // The remainder keeps the seed between 0 and 9972. For "a" it is 7 * 31 + 97 = 314, which picks
  // the last pair and x = 534.
  const seed = [...path].reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) % 9973, 7);
  const [from, to] = pairs[seed % pairs.length] ?? pairs[0]!;
  const x = 380 + (seed % 160);
  return `<svg xmlns="http://www.w3.org/2000/svg" width="800" height="400" viewBox="0 0 800 400" preserveAspectRatio="xMidYMid slice"><defs><linearGradient id="g" x2="1" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient></defs><path fill="url(#g)" d="M0 0h800v400H0z"/><g fill="none" stroke="#fff" stroke-opacity=".14" stroke-width="26"><circle cx="${x}" cy="200" r="90"/><circle cx="${x}" cy="200" r="170"/><path d="M0 200h800"/></g></svg>`;
}
