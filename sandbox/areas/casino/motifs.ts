/*
 * Holds a drawing for each motif as a fragment of SVG markup, meant to be placed inside a larger
 * picture. The fragments are plain strings put together once, when the module loads. They share a
 * few attribute strings for fill and outline, and two helpers work out the shapes that are tedious
 * to write by hand: stars and playing cards. The gradients they refer to are not defined here, so
 * the surrounding picture has to supply them.
 */
import type { Motif } from '../../world/casino/games';

/** Each in a box of 100 by 100, in gold and white, with a dark line around it. */
const LINE = 'stroke="#1a0f05" stroke-opacity=".55" stroke-width="2.5" stroke-linejoin="round"';
/**
 * The three fills point to gradients by id, so the picture around a motif must define `gold`,
 * `light` and `tint`; a few shapes write these ids out directly, and renaming one means changing
 * those too. `LINE` sets stroke attributes and no fill, which lets it follow any of them. An
 * element that carries `LINE` must not set its own `stroke` or `stroke-width` as well, because a
 * repeated attribute makes the SVG malformed.
 */
const GOLD = 'fill="url(#gold)"';
const LIGHT = 'fill="url(#light)"';
const TINT = 'fill="url(#tint)"';

/**
 * Returns the `points` of a polygon whose corners alternate between two radii, so a star has twice
 * as many corners as points: 5 points give 10 corners, 36 degrees apart, and the 12 rays of the
 * sun give 24 corners, 15 degrees apart. The closer `inner` is to `outer`, the blunter the rays.
 */
const star = (cx: number, cy: number, outer: number, inner: number, points = 5) =>
  Array.from({ length: points * 2 }, (_, index) => {
    // Taking off a quarter turn puts the first corner straight above the centre, since y grows
    // downwards in SVG. Without it the star would lie on its side, pointing right.
    const angle = (index * Math.PI) / points - Math.PI / 2;
    // Even corners are tips and odd ones are notches. For `star(50, 52, 46, 20)` the first corner
    // is the tip "50.0,6.0" and the second the notch "61.8,35.8".
    const radius = index % 2 ? inner : outer;
    // One decimal is fine enough in a box of 100 and keeps long fractions out of the markup.
    return `${(cx + radius * Math.cos(angle)).toFixed(1)},${(cy + radius * Math.sin(angle)).toFixed(1)}`;
  }).join(' ');

/**
 * Cards turn about the point (50, 90) below them, like a hand held at the bottom, so a negative
 * `turn` leans left and a positive one right. The pip is centred at `x + 20`, half the card's
 * width of 40, and has to move if that width changes.
 */
const card = (x: number, turn: number, pip: string, color: string) =>
  `<g transform="rotate(${turn} 50 90)"><rect x="${x}" y="18" width="40" height="58" rx="5" ${LIGHT} ${LINE}/><text x="${x + 20}" y="58" font-size="34" text-anchor="middle" fill="${color}" font-family="serif">${pip}</text></g>`;

/**
 * The `Record` type makes the compiler ask for a drawing whenever a motif is added. Within a
 * drawing, later elements cover earlier ones, so outlines and bodies come first and eyes or
 * highlights last; the right-hand card lies over the left for the same reason. The wheel turns one
 * 30-degree wedge into 12: wedge 0 is green, odd ones red and the other even ones dark, so no two
 * neighbours match. The snowflake needs just three turned lines, because each crosses the centre
 * and makes two arms.
 */
export const MOTIFS: Record<Motif, string> = {
  gem: `<path d="M28 22h44l18 22-40 40-40-40Z" ${TINT} ${LINE}/><path d="M28 22 36 44h28l8-22M10 44h80M36 44l14 40 14-40" fill="none" ${LINE}/><path d="M30 25h16l-8 16H14Z" fill="#fff" fill-opacity=".55"/>`,
  crown: `<path d="M12 32 30 52 50 20l20 32 18-20-8 46H20Z" ${GOLD} ${LINE}/><rect x="19" y="76" width="62" height="9" rx="3" ${GOLD} ${LINE}/><circle cx="50" cy="17" r="6" ${TINT} ${LINE}/><circle cx="12" cy="29" r="5" ${TINT} ${LINE}/><circle cx="88" cy="29" r="5" ${TINT} ${LINE}/><circle cx="50" cy="62" r="6" ${TINT} ${LINE}/>`,
  fish: `<path d="M10 50c14-24 44-28 62-6l18-14c-4 14-4 26 0 40L72 56C54 78 24 74 10 50Z" ${GOLD} ${LINE}/><path d="M42 32c6 10 6 26 0 36" fill="none" ${LINE}/><circle cx="27" cy="46" r="4.5" fill="#1a0f05"/><circle cx="20" cy="20" r="5" ${LIGHT} fill-opacity=".7"/><circle cx="32" cy="12" r="3" ${LIGHT} fill-opacity=".7"/>`,
  sun: `<polygon points="${star(50, 50, 46, 30, 12)}" ${GOLD} ${LINE}/><circle cx="50" cy="50" r="23" ${LIGHT} ${LINE}/><path d="M40 54c5 8 15 8 20 0" fill="none" ${LINE}/><circle cx="42" cy="45" r="2.5" fill="#1a0f05"/><circle cx="58" cy="45" r="2.5" fill="#1a0f05"/>`,
  dragon: `<path d="M36 34C22 30 12 18 14 2c8 10 20 12 30 24ZM64 34c14-4 24-16 22-32-8 10-20 12-30 24ZM24 46 4 38l8 14-8 8 10 3-2 9 16-4ZM76 46l20-8-8 14 8 8-10 3 2 9-16-4Z" ${GOLD} ${LINE}/><path d="M50 20c17 0 29 11 29 27 0 11-7 17-11 25-3 9-7 22-18 22s-15-13-18-22c-4-8-11-14-11-25 0-16 12-27 29-27Z" ${TINT} ${LINE}/><path d="m50 24 7 11-7 13-7-13ZM38 78l4 12 5-8ZM62 78l-4 12-5-8Z" ${LIGHT} ${LINE}/><path d="m28 46 17 7-4 8c-8 0-13-6-13-15ZM72 46l-17 7 4 8c8 0 13-6 13-15Z" ${GOLD} ${LINE}/><path d="M36 51v7M64 51v7" stroke="#1a0f05" stroke-width="3.5" stroke-linecap="round"/><path d="m43 70 4 3M57 70l-4 3" stroke="#1a0f05" stroke-width="4" stroke-linecap="round"/>`,
  cards: card(18, -14, '♠', '#1a1a2e') + card(34, 10, '♥', '#c2182b'),
  wheel: `<circle cx="50" cy="50" r="42" ${GOLD} ${LINE}/><circle cx="50" cy="50" r="34" fill="#2a0a0f" ${LINE}/>${Array.from({ length: 12 }, (_, index) => `<path d="M50 50 50 16A34 34 0 0 1 67 20.6Z" transform="rotate(${index * 30} 50 50)" fill="${index === 0 ? '#1f9d55' : index % 2 ? '#c2182b' : '#16161c'}"/>`).join('')}<circle cx="50" cy="50" r="12" ${GOLD} ${LINE}/><circle cx="62" cy="24" r="4" ${LIGHT} ${LINE}/>`,
  dice: `<g transform="rotate(-12 36 54)"><rect x="12" y="32" width="44" height="44" rx="9" ${LIGHT} ${LINE}/><g fill="#c2182b"><circle cx="24" cy="44" r="4.5"/><circle cx="44" cy="44" r="4.5"/><circle cx="34" cy="54" r="4.5"/><circle cx="24" cy="64" r="4.5"/><circle cx="44" cy="64" r="4.5"/></g></g><g transform="rotate(14 70 40)"><rect x="52" y="16" width="36" height="36" rx="8" ${GOLD} ${LINE}/><g fill="#1a0f05"><circle cx="62" cy="26" r="4"/><circle cx="78" cy="42" r="4"/></g></g>`,
  coin: `<ellipse cx="50" cy="78" rx="34" ry="11" ${GOLD} ${LINE}/><ellipse cx="50" cy="70" rx="34" ry="11" ${GOLD} ${LINE}/><circle cx="50" cy="40" r="32" ${GOLD} ${LINE}/><circle cx="50" cy="40" r="24" fill="none" ${LINE}/><polygon points="${star(50, 41, 17, 7)}" ${LIGHT} ${LINE}/>`,
  star: `<polygon points="${star(50, 52, 46, 20)}" ${GOLD} ${LINE}/><polygon points="${star(50, 52, 26, 11)}" ${LIGHT}/>`,
  fruit: `<path d="M36 56c4-24 16-36 34-42M64 60c0-20 2-34 6-46" fill="none" stroke="#2f7d32" stroke-width="5" stroke-linecap="round"/><path d="M70 14c12-8 22-2 24 6-10 6-20 4-24-6Z" fill="#4caf50" ${LINE}/><circle cx="32" cy="68" r="20" ${TINT} ${LINE}/><circle cx="68" cy="70" r="20" ${TINT} ${LINE}/><ellipse cx="25" cy="61" rx="6" ry="4" fill="#fff" fill-opacity=".7"/><ellipse cx="61" cy="63" rx="6" ry="4" fill="#fff" fill-opacity=".7"/>`,
  bell: `<path d="M50 12c22 2 26 22 26 38 0 10 6 14 10 20H14c4-6 10-10 10-20 0-16 4-36 26-38Z" ${GOLD} ${LINE}/><circle cx="50" cy="10" r="6" ${GOLD} ${LINE}/><path d="M40 72a10 10 0 0 0 20 0Z" ${TINT} ${LINE}/><path d="M36 24c-6 8-6 20-6 28" fill="none" stroke="#fff" stroke-opacity=".7" stroke-width="5" stroke-linecap="round"/>`,
  moon: `<path d="M64 12A40 40 0 1 0 88 70 34 34 0 0 1 64 12Z" ${GOLD} ${LINE}/><polygon points="${star(74, 36, 10, 4)}" ${LIGHT} ${LINE}/><polygon points="${star(88, 16, 6, 2.5)}" ${LIGHT}/>`,
  rocket: `<g transform="rotate(35 50 50)"><path d="M50 4c16 14 18 34 14 56H36C32 38 34 18 50 4Z" ${LIGHT} ${LINE}/><path d="M36 44 20 66l18-4M64 44l16 22-18-4" ${TINT} ${LINE}/><circle cx="50" cy="34" r="8" ${TINT} ${LINE}/><path d="M40 62h20L50 94Z" ${GOLD} ${LINE}/></g>`,
  leaf: `<path d="M14 84C6 44 34 10 88 12c2 52-30 82-66 70Z" fill="url(#tint)" ${LINE}/><path d="M14 90C30 60 50 40 74 26M38 56l-4-18M52 42l-2-16M44 66l18 2" fill="none" stroke="#fff" stroke-opacity=".75" stroke-width="3.5" stroke-linecap="round"/>`,
  mask: `<path d="M6 36c14-12 30-8 44 0 14-8 30-12 44 0 2 26-14 40-30 34-6-2-10-8-14-14-4 6-8 12-14 14C20 76 4 62 6 36Z" ${GOLD} ${LINE}/><path d="M20 46c8-8 18-4 22 4-8 6-18 4-22-4ZM80 46c-8-8-18-4-22 4 8 6 18 4 22-4Z" fill="#1a0f05"/><path d="M50 36 40 8l10 8L60 8Z" ${TINT} ${LINE}/><path d="M6 36 2 14l16 14M94 36l4-22-16 14" ${TINT} ${LINE}/>`,
  anchor: `<circle cx="50" cy="18" r="10" fill="none" stroke="url(#gold)" stroke-width="7"/><path d="M46 28h8v46c14-2 22-10 24-20l-8 2 14-16 8 20-8-2c-4 20-18 30-34 32-16-2-30-12-34-32l-8 2 8-20 14 16-8-2c2 10 10 18 24 20Z" ${GOLD} ${LINE}/><rect x="30" y="32" width="40" height="8" rx="4" ${GOLD} ${LINE}/>`,
  flame: `<path d="M50 4c4 20 32 30 30 58-2 20-16 32-30 32S22 82 20 62c-2-16 8-22 12-36 6 4 8 10 8 16 8-10 12-24 10-38Z" ${GOLD} ${LINE}/><path d="M50 44c2 12 14 16 14 30 0 10-6 16-14 16s-14-6-14-16c0-12 12-16 14-30Z" ${LIGHT}/>`,
  snow: `<g stroke="url(#light)" stroke-width="7" stroke-linecap="round">${[0, 60, 120].map((turn) => `<path transform="rotate(${turn} 50 50)" d="M50 6v88M38 16l12 10 12-10M38 84l12-10 12 10" fill="none"/>`).join('')}</g><circle cx="50" cy="50" r="9" ${TINT} ${LINE}/>`,
  owl: `<path d="M18 18c10 2 16 6 20 10h24c4-4 10-8 20-10-2 12-2 18 0 28 4 28-12 46-32 46S14 74 18 46c2-10 2-16 0-28Z" ${TINT} ${LINE}/><circle cx="36" cy="42" r="13" ${LIGHT} ${LINE}/><circle cx="64" cy="42" r="13" ${LIGHT} ${LINE}/><circle cx="37" cy="43" r="5.5" fill="#1a0f05"/><circle cx="63" cy="43" r="5.5" fill="#1a0f05"/><path d="m44 52 6 12 6-12Z" ${GOLD} ${LINE}/><path d="M36 72c4 4 8 4 14 0 6 4 10 4 14 0M40 82c4 3 6 3 10 0 4 3 6 3 10 0" fill="none" ${LINE}/>`,
};
