/*
 * Draws a tilted phone with a betslip, surrounded by coins, as one SVG string. Small helpers write
 * the repeated parts, and the string is put together once, when the module loads. Artwork then
 * sizes it and cuts it at the edges.
 */
import { Artwork } from './Artwork';

/**
 * One line of the slip. row(40, 48) puts a box at y 40, a dark bar 48 wide at 45 and a paler one
 * 48 × 0.6 = 28.8 wide at 53.
 */
const row = (y: number, width: number) =>
  `<rect x="14" y="${y}" width="92" height="22" rx="4" fill="#F2F5F3"/><rect x="20" y="${y + 5}" width="${width}" height="5" rx="2.5" fill="#18493D"/><rect x="20" y="${y + 13}" width="${width * 0.6}" height="4" rx="2" fill="#9DB5AA"/><rect x="80" y="${y + 5}" width="20" height="12" rx="3" fill="#0E774A"/>`;

/**
 * Drawn around its own centre, so x and y are the centre and size scales the radius of 20:
 * coin(150, 92, 1.7) has a radius of 34. Its fill needs the "%gold" gradient defined in XML.
 */
const coin = (x: number, y: number, size: number) =>
  `<g transform="translate(${x} ${y}) scale(${size})"><circle r="20" fill="url(#%gold)" stroke="#8A5A1E" stroke-width="1.5"/><circle r="14" fill="none" stroke="#8A5A1E" stroke-width="1.5" stroke-opacity=".7"/><path d="M0-9 2.6-3 9-2.4 4.2 2 5.6 8.6 0 5.2-5.6 8.6-4.2 2-9-2.4-2.6-3Z" fill="#FFF6D8"/></g>`;

/**
 * Later shapes lie on top, so the coins come last. The phone reaches below the 218 high view box
 * and is cut there.
 */
const XML = `<svg viewBox="0 0 559 218" preserveAspectRatio="xMidYMid slice"><defs><linearGradient id="%ground" x1="0" y1="0" x2="1" y2="1"><stop offset="0" stop-color="#0E5C45"/><stop offset="1" stop-color="#07291E"/></linearGradient><linearGradient id="%gold" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#FBF1C8"/><stop offset=".5" stop-color="#E3B45F"/><stop offset="1" stop-color="#A8712F"/></linearGradient></defs><rect width="559" height="218" fill="url(#%ground)"/><g fill="none" stroke="#5BDCA9" stroke-opacity=".2" stroke-width="3"><path d="M0 168h559"/><ellipse cx="280" cy="168" rx="150" ry="44"/><ellipse cx="280" cy="168" rx="260" ry="88"/></g><g transform="translate(214 18) rotate(-6 60 100)"><rect x="-4" y="-4" width="128" height="240" rx="18" fill="#0B1210"/><rect width="120" height="232" rx="14" fill="#FFF"/><rect width="120" height="30" rx="14" fill="#18493D"/><rect y="16" width="120" height="14" fill="#18493D"/><rect x="14" y="11" width="46" height="7" rx="3.5" fill="#DFF7EA"/>${row(40, 48)}${row(68, 38)}${row(96, 52)}<rect x="14" y="128" width="92" height="24" rx="12" fill="#DDB650"/><rect x="34" y="137" width="52" height="6" rx="3" fill="#3A2A08"/></g>${coin(150, 92, 1.7)}${coin(104, 142, 1.2)}${coin(418, 70, 1.3)}${coin(456, 128, 1.8)}${coin(392, 168, 1)}</svg>`;

/** Credits around a betslip. */
export const BetslipArtwork = ({ aspectRatio = 559 / 218, label }: { aspectRatio?: number; label?: string }) => (
  <Artwork xml={XML} aspectRatio={aspectRatio} label={label} />
);
