/*
 * Supplies a video player as a script, and the score markup that it fetches. The script reads its
 * options from its own URL and raises `player_ready` as soon as `start` is in place, so a page
 * must be listening before the script runs. `start` fills the container, sets the video's source
 * from the token, and settles when the first picture has loaded or failed. Meanwhile the score is
 * fetched again one second after each answer or failure, so requests never overlap and an error
 * doesn't stop the updates.
 */
import { html } from 'hono/html';
import type { SportEvent } from '../../world/sports/SportEvent';
import { colourOf, statusOf } from './scoreboardWidget';

/** The score in the picture's corner, which the clip itself can't know. */
export const scoreBug = (event: SportEvent) =>
  html`${event.sides.map(
      (side) =>
        html`<span style="border-left: 4px solid ${colourOf(event, side)}">
          ${event[side].team?.abbreviation ?? event[side].shortName} <b>${event.state().score[side]}</b>
        </span>`,
    )}<span class="status">${statusOf(event)}</span>`;

/**
 * `JSON.stringify` puts this text into the script as a string literal with its line breaks
 * escaped; raw line breaks inside quotes would be a syntax error. The class names are shared with
 * the markup in the script and with the `status` span of `scoreBug`, so they must change together.
 * `position: relative` on the player anchors the score and the controls over the picture, and
 * digits of equal width keep the score from shifting as it changes.
 */
const STYLE = `
  .player { position: relative; height: 100%; overflow: hidden; color: #fff; font: 600 12px/24px system-ui, sans-serif }
  .player video { display: block; width: 100%; height: 100%; object-fit: contain }
  .bug { position: absolute; top: 10px; left: 10px; display: flex; overflow: hidden; border-radius: 4px; background: #0b1018e6 }
  .bug span { padding: 0 8px; white-space: nowrap; font-variant-numeric: tabular-nums }
  .bug b { margin-left: 4px; font-size: 14px }
  .bug .status { background: #ffffff1f }
  .controls { position: absolute; inset: auto 0 0; display: flex; align-items: center; padding: 12px 4px 0; background: linear-gradient(transparent, #000b) }
  .controls button { width: 40px; height: 40px; padding: 10px; border: 0; background: none; cursor: pointer }
  .controls svg { display: block; fill: none; stroke: #fff; stroke-width: 2.4; stroke-linecap: round; stroke-linejoin: round }
  .live { flex: 1; letter-spacing: .06em }
  .live::before { content: ''; display: inline-block; width: 8px; height: 8px; margin-right: 6px; border-radius: 50%; background: #f0433a }`;

/** The vendor's live player: it says "player_ready", and plays what the token of `start` names. */
export const livePlayerScript = `(() => {
  const source = new URL(document.currentScript.src);
  const option = (name) => source.searchParams.get(name);
  const raise = (type) => dispatchEvent(new CustomEvent('geniussportsmessagebus', { detail: { type } }));
  const icon = (path) => '<svg viewBox="0 0 24 24" aria-hidden="true"><path d="' + path + '"/></svg>';
  const box = document.getElementById(option('containerId'));

  async function start(token) {
    box.innerHTML = '<style>' + ${JSON.stringify(STYLE)} + '</style><div class="player"><video loop muted playsinline></video>' +
      '<div class="bug"></div><div class="controls"><button></button><span class="live">LIVE</span>' +
      '<button aria-label="Full screen">' + icon('M3 9V3h6M15 3h6v6M21 15v6h-6M9 21H3v-6') + '</button></div></div>';
    const video = box.querySelector('video');
    const [toggle, fullScreen] = box.querySelectorAll('button');
    video.onplay = video.onpause = video.onloadstart = () => {
      toggle.ariaLabel = video.paused ? 'Play' : 'Pause';
      toggle.innerHTML = icon(video.paused ? 'M6 4l14 8-14 8z' : 'M8 4v16M16 4v16');
    };
    toggle.onclick = () => (video.paused ? video.play() : video.pause());
    fullScreen.onclick = () => raise('toggleFullscreen');

    const showScore = async () => {
      const response = await fetch(new URL('fixtures/' + encodeURIComponent(option('fixtureId')), source));
      if (response.ok) box.querySelector('.bug').innerHTML = await response.text();
    };
    const follow = () => showScore().catch(() => {}).then(() => setTimeout(follow, 1000));
    follow();

    await new Promise((resolve, reject) => {
      video.onloadeddata = resolve;
      video.onerror = () => reject(new Error('The stream could not be opened'));
      video.autoplay = option('autoplayEnabled') === 'true';
      video.src = token.url;
    });
  }

  window.GeniusLivePlayer = { player: { start } };
  raise('player_ready');
})();`;
