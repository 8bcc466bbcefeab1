/*
 * Builds the widget's page as one HTML string: a container, the loader script with its options in
 * the query and, if there is a token, a relay script. The relay posts the widget's events to the
 * app under their own type. On `player_ready` it also parses the token and starts the player, then
 * posts `player_started` or `player_error`.
 */
import { scriptLiteral } from '@varantis/platform';

/**
 * Options left out get their defaults in `geniusPage`. The token alone stays out of the loader's
 * query and goes to the relay script.
 */
export interface GeniusPlayerConfig {
  controlsEnabled?: boolean;
  audioEnabled?: boolean;
  allowFullScreen?: boolean;
  bufferLength?: number;
  autoplayEnabled?: boolean;
  width?: string;
  height?: string;
  /** The viewer's token as JSON text. */
  tokenData?: string | null;
}

/**
 * The container, its style rule and the loader's `containerId` must agree, so they all take the id
 * from here.
 */
const CONTAINER_ID = 'genius-player-target';

/** Hands the widget its token and passes its events on to the app. */
const relayScript = (tokenData: string) => `<script>
(function (tokenData) {
  function post(type, data) {
    window.ReactNativeWebView.postMessage(JSON.stringify({ type: type, data: data }));
  }
  async function start() {
    var token = JSON.parse(tokenData);
    var isUsable = token && typeof token === 'object' && Object.keys(token).length > 0 && !token.ErrorMessage;
    if (!isUsable) throw new Error('Empty or error token data');
    await GeniusLivePlayer.player.start(token);
  }
  window.addEventListener('geniussportsmessagebus', function (event) {
    var type = event.detail && event.detail.type;
    post(type, event.detail);
    if (type === 'toggleFullscreen') post('fullscreen_toggle');
    if (type !== 'player_ready') return;
    start().then(
      function () { post('player_started'); },
      function (error) { post('player_error', { message: error && error.message }); }
    );
  });
})(${scriptLiteral(tokenData)});
</script>`;

/**
 * Without a token no relay is written, so this page's own code posts nothing to the app, not even
 * an error.
 */
export function geniusPage(origin: string, customerId: string, fixtureId: string, config: GeniusPlayerConfig): string {
  // The defaults use `??`, so an explicit false or 0 is kept. Encoding turns a quote into %22 and
  // an ampersand into %26, so an id can't end the attribute or add a parameter. The separators are
  // escaped because the URL stands inside an HTML attribute.
  const query = Object.entries({
    customerId,
    fixtureId,
    containerId: CONTAINER_ID,
    controlsEnabled: config.controlsEnabled ?? true,
    audioEnabled: config.audioEnabled ?? true,
    allowFullScreen: config.allowFullScreen ?? true,
    bufferLength: config.bufferLength ?? 2,
    autoplayEnabled: config.autoplayEnabled ?? true,
    width: config.width ?? '100vw',
    height: config.height ?? '100vh',
  })
    .map(([key, value]) => `${key}=${encodeURIComponent(value)}`)
    .join('&amp;');

  // Deferred, so that the relay listens before the widget can say that it is ready.
  return `<!doctype html>
<html lang="en">
<head>
<meta charset="UTF-8">
<meta name="viewport" content="width=device-width, initial-scale=1, user-scalable=no, viewport-fit=cover">
<style>body { margin: 0; background: #000 } #${CONTAINER_ID} { width: 100%; height: 100vh }</style>
</head>
<body>
<div id="${CONTAINER_ID}"></div>
<script defer src="${origin}/widgetLoader?${query}"></script>
${config.tokenData ? relayScript(config.tokenData) : ''}
</body>
</html>`;
}
