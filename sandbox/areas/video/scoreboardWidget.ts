/*
 * Renders a sport event as HTML in two forms: a one-line scoreboard, and a tracker with a drawn
 * pitch above a table of scores. Both read event.state() on the call and keep nothing between
 * calls; isInverted swaps which side stands on the left. The browser script at the end adds the
 * styles, asks for markup every two seconds and touches the box only when the markup differs. It
 * also drops an answer that was requested before the sides were last inverted. A failure of the
 * first load goes to onTrack, while later ones are ignored until the next round.
 */
import { html, raw } from 'hono/html';
import { MINUTE_MS } from '../../world/clock';
import { Dice } from '../../world/sports/dice';
import { otherSide, type Format, type Side } from '../../world/sports/scripts';
import type { SportEvent } from '../../world/sports/SportEvent';

/**
 * A side without a team, or whose team lists no colours, gets a fixed blue for home or red for
 * away, so the two can still be told apart.
 */
export const colourOf = (event: SportEvent, side: Side): string =>
  event[side].team?.colors[0] ?? (side === 'home' ? '#3d7be0' : '#e0533d');

/**
 * Joined to the period number as they stand, hence the trailing space in some: "P2", but "Inning
 * 2". A format that isn't listed gets "Q".
 */
const PERIOD_NAMES: Partial<Record<Format, string>> = { icehockey: 'P', baseball: 'Inning ', tennis: 'Set ' };

export function statusOf(event: SportEvent): string {
  const { phase, period, clock } = event.state();
  // Any phase but "live" and "ended" reads as not started, so a new phase would need a case of its
  // own here.
  if (phase !== 'live') return phase === 'ended' ? 'Final' : 'Not started';
  if (!event.hasLiveScores) return 'In play';
  const name = `${PERIOD_NAMES[event.format] ?? 'Q'}${period}`;
  if (!clock) return name;
  // Football counts up through the whole match and rounds up to the minute being played: 10.5
  // minutes into period 2, with periods of 45, gives 55.5 and so 56'.
  if (event.format === 'football') return `${Math.ceil(((period - 1) * clock.lengthMs + clock.playedMs) / MINUTE_MS)}'`;
  // The other sports count down within the period. With 12 minutes to play and 3:55.5 gone, 484.5
  // seconds are left, which gives 8:04; without the padding it would read 8:4.
  const seconds = Math.floor((clock.lengthMs - clock.playedMs) / 1000);
  return `${name} ${Math.floor(seconds / 60)}:${String(seconds % 60).padStart(2, '0')}`;
}

/** Home first, but for the two sports in which the visitors always are. */
function sidesOf(event: SportEvent, isInverted: boolean): [Side, Side] {
  const visitorsFirst = event.format === 'baseball' || event.format === 'americanfootball';
  // Equal flags put home on the left. Football that isn't inverted compares false with false, so
  // home leads; baseball that isn't inverted compares true with false, so away leads, and
  // inverting it brings home back.
  return visitorsFirst === isInverted ? ['home', 'away'] : ['away', 'home'];
}

/**
 * A round dot by default; inside .team the styles make it an upright bar.
 */
const badge = (event: SportEvent, side: Side) => html`<i style="background: ${colourOf(event, side)}"></i>`;

export function scoreboard(event: SportEvent, isInverted: boolean) {
  const [left, right] = sidesOf(event, isInverted);
  const { score } = event.state();
  return html`<div class="scoreboard">
    <span class="team">${badge(event, left)}<span>${event[left].shortName}</span></span>
    <span class="result"><b>${score[left]} : ${score[right]}</b><small>${statusOf(event)}</small></span>
    <span class="team right">${badge(event, right)}<span>${event[right].shortName}</span></span>
  </div>`;
}

/**
 * The halfway line and the centre circle. An arc that ends exactly where it starts draws nothing,
 * so this one stops 0.1 short and the gap doesn't show.
 */
const CENTRE = 'M160 10v120M182 70a22 22 0 1 0 0 .1';
/** Surface, colour of the lines, and the lines, on a pitch of 320 by 140. */
const PITCHES: Partial<Record<Format, [string, string, string]>> = {
  football: ['#2a833f', '#fff', `${CENTRE}M10 36h44v68H10M310 36h-44v68h44M10 55h16v30H10M310 55h-16v30h16`],
  basketball: [
    '#c58f52',
    '#fff',
    `${CENTRE}M10 52h58v36H10M310 52h-58v36h58M10 18h32a52 52 0 0 1 0 104H10M310 18h-32a52 52 0 0 0 0 104h32`,
  ],
  americanfootball: ['#277237', '#fff', Array.from({ length: 11 }, (_, line) => `M${35 + 25 * line} 10v120`).join('')],
  icehockey: [
    '#dcebf5',
    '#4a79b8',
    `${CENTRE}M112 10v120M208 10v120M30 10v120M290 10v120M30 60a10 10 0 0 1 0 20M290 60a10 10 0 0 0 0 20`,
  ],
  tennis: ['#2f66b0', '#fff', 'M160 4v132M10 25h300M10 115h300M80 25v90M240 25v90M80 70h160'],
  baseball: ['#2a833f', '#fff', 'M160 124l-38-36 38-36 38 36zM160 124L72 40q88-48 176 0zM165 88a5 5 0 1 0 0 .1'],
};
/**
 * Used only while the situation names an attacker; otherwise the caption falls back to "In
 * possession".
 */
const ACTIONS: Partial<Record<Format, string>> = { baseball: 'At bat', tennis: 'Serving', icehockey: 'Power play' };

/**
 * The ball and the side that has it are shown only while the event is live; before and after, the
 * caption carries the status. The dice are built from the event's id and the current four-second
 * step of the clock, or from its progress where there is no clock, so these inputs stay the same
 * between polls within one step.
 */
function pitch(event: SportEvent, left: Side) {
  const [surface, paint, lines] = PITCHES[event.format] ?? ['#2a833f', '#fff', CENTRE];
  const { phase, situation, clock, progress } = event.state();
  // The script knows who attacks, not where the ball is.
  const dice = new Dice(event.id, 'ball', clock ? Math.floor(clock.playedMs / 4000) : progress);
  const side = situation.attacker ?? (dice.happens(0.5) ? 'home' : 'away');
  // How far the side has come towards the other end, as a share of the pitch: 25 yards to goal
  // gives 0.75. Without a drive the dice choose, starting from 0.4.
  const depth = situation.drive ? 1 - situation.drive.yardsToGoal / 100 : 0.4 + 0.5 * dice.next();
  // In tennis the marker belongs behind the player and not in the field: -0.06 puts it at x = 20
  // for the left side and x = 300 for the right.
  const reach = event.format === 'tennis' ? -0.06 : depth;
  // The left side attacks to the right, and the right side is mirrored: a depth of 0.75 gives x =
  // 222.5 or 97.5. The 35 and 250 match the first and last yard lines of American football, at 35
  // and 285, so change them together. Baseball stays in the middle of its diamond.
  const [x, y] =
    event.format === 'baseball' ? [160, 88] : [35 + 250 * (side === left ? reach : 1 - reach), 40 + 45 * dice.next()];
  const action = (situation.attacker && ACTIONS[event.format]) ?? 'In possession';
  return html`<div class="pitch" style="background: ${surface}">
    <svg viewBox="0 0 320 140" aria-hidden="true">
      <path d="M10 10h300v120H10z${lines}" fill="none" stroke="${paint}" stroke-opacity=".6" />
      ${
        phase === 'live'
          ? raw(`<circle class="pulse" cx="${x}" cy="${y}" r="11" fill="${colourOf(event, side)}" />
            <circle cx="${x}" cy="${y}" r="4" fill="#fff" stroke="#0008" />`)
          : ''
      }
    </svg>
    <span class="caption"
      >${phase === 'live' ? html`${badge(event, side)}<b>${event[side].shortName}</b> ${action}` : statusOf(event)}</span
    >
  </div>`;
}

export function tracker(event: SportEvent, isInverted: boolean) {
  // The side on the left of the pitch is also the first row of the table.
  const [left] = sidesOf(event, isInverted);
  const { periodScores, score } = event.state();
  // Without live scores there are no period columns, just the total. The header is numbered from
  // the left side's list, so the columns line up only if both sides have equally many periods.
  const cells = (side: Side) => (event.hasLiveScores ? periodScores[side] : []);
  return html`${pitch(event, left)}
    <table>
      <tr>
        <th class="status">${statusOf(event)}</th>
        ${cells(left).map((_, index) => html`<th>${index + 1}</th>`)}
        <th>${event.format === 'tennis' ? 'Sets' : 'T'}</th>
      </tr>
      ${[left, otherSide(left)].map(
        (side) =>
          html`<tr>
            <th scope="row">${badge(event, side)}${event[side].shortName}</th>
            ${cells(side).map((points) => html`<td>${points}</td>`)}
            <td><b>${score[side]}</b></td>
          </tr>`,
      )}
    </table>`;
}

/**
 * Goes into the head of the embedding document, so bare selectors such as body and table apply to
 * all of it. The table's 96px are three rows of 32px: the header and the two sides. With the
 * pitch's 184px the tracker is 280px high.
 */
const STYLE = `
  body { font: 13px/18px system-ui, sans-serif; font-variant-numeric: tabular-nums }
  i { display: inline-block; flex: none; width: 10px; height: 10px; margin-right: 8px; border-radius: 50%; box-shadow: 0 0 0 1px #8888 }
  .scoreboard { display: grid; grid-template-columns: 1fr auto 1fr; align-items: center; gap: 12px; height: 64px; padding: 0 16px }
  .team { display: flex; align-items: center; gap: 8px; min-width: 0; font-size: 14px; font-weight: 600 }
  .team span { overflow: hidden; text-overflow: ellipsis; white-space: nowrap }
  .team i { width: 4px; height: 28px; margin: 0; border-radius: 2px }
  .right { flex-direction: row-reverse }
  .result { display: grid; justify-items: center }
  .result b { font-size: 22px; line-height: 26px }
  .result small { color: var(--widget-accent); font-size: 11px; font-weight: 600 }
  .pitch { position: relative; height: 184px }
  .pitch svg { display: block; width: 100%; height: 100% }
  .pulse { animation: pulse 1s ease-in-out infinite alternate }
  @keyframes pulse { from { opacity: .85 } to { opacity: .3 } }
  @media (prefers-reduced-motion) { .pulse { animation: none } }
  .caption { position: absolute; bottom: 10px; left: 50%; padding: 3px 12px; border-radius: 12px; transform: translateX(-50%); background: #0b1018e0; color: #fff; font-size: 12px; white-space: nowrap }
  table { width: 100%; height: 96px; border-collapse: collapse; text-align: center }
  tr { height: 32px }
  tr + tr { box-shadow: inset 0 1px var(--widget-line) }
  th, td { width: 24px; padding: 0 }
  tr:first-child th { color: var(--widget-muted); font-size: 11px }
  tr > :first-child { width: auto; padding-left: 12px; text-align: left; font-weight: 600; white-space: nowrap }
  tr > :last-child { width: 48px }
  tr:first-child .status { color: var(--widget-accent) }`;

/** The vendor's widget loader. The page that embeds it gives the colours, as CSS variables. */
export const scoreboardScript = `(() => {
  const source = document.currentScript.src;
  let isInverted = false;
  let draw = async () => {};

  function addWidget(selector, { matchId, expanded, onTrack }) {
    const box = document.querySelector(selector);
    document.head.appendChild(document.createElement('style')).textContent = ${JSON.stringify(STYLE)};
    let shown;
    draw = async () => {
      const inverted = isInverted;
      const path = 'matches/' + encodeURIComponent(matchId) + '?' + new URLSearchParams({ expanded, inverted });
      const response = await fetch(new URL(path, source));
      if (!response.ok) throw new Error('The match is not covered');
      const markup = await response.text();
      if (markup !== shown && inverted === isInverted) box.innerHTML = shown = markup;
    };
    draw().then(
      () => {
        onTrack('loaded');
        setInterval(() => draw().catch(() => {}), 2000);
      },
      (error) => onTrack('error', { message: error.message }),
    );
  }

  window.SIR = (command, first, second) => {
    if (command === 'addWidget') addWidget(first, second);
    if (command !== 'changeTeamInvert') return;
    isInverted = first.all;
    draw().catch(() => {});
  };
})();`;
