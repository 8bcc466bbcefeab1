/*
 * Serves card fields that live in a frame, so that the page around them gets a token and never the
 * card number. The page loads the script from sdk, whose createCardFields puts the options in the
 * frame address after the "#". Inside the frame FIELDS_SCRIPT checks the input and posts its
 * height, its readiness and the state of the fields to the parent. Calling tokenise posts a
 * request into the frame, and the result settles the promise. The frame has to be mounted first,
 * since it has no contentWindow before that, and one call must finish before the next, as a single
 * pending promise is kept.
 */
import { readFileSync } from 'node:fs';
import type { Context, Hono } from 'hono';
import { html, raw } from 'hono/html';
import { siteUrl } from '../../pages/siteAddresses';

/**
 * The script that a page loads to have card fields. They stand in a frame of the provider's own origin:
 * the page around it learns what is wrong, which kind of card it is, and a token.
 */
const sdk = (origin: string) => `
window.createCardFields = function (options) {
  var frame = document.createElement('iframe');
  var waiting;
  var listeners = {};
  frame.title = 'Card details';
  // The same scheme on both sides of the frame: browsers put white behind one that differs.
  frame.style.cssText = 'display: block; width: 100%; height: 0; border: 0; color-scheme: light';
  frame.src = ${JSON.stringify(`${origin}/fields`)} + '#' + encodeURIComponent(JSON.stringify(options));
  addEventListener('message', function (event) {
    if (event.source !== frame.contentWindow) return;
    var message = event.data;
    if (message.height) frame.style.height = message.height + 'px';
    if (message.ready && listeners.ready) listeners.ready();
    if (message.fields && listeners.change) listeners.change(message.fields);
    if (message.result && waiting) {
      if (message.result.token) waiting.resolve(message.result);
      else waiting.reject(new Error('The card details are not complete'));
      waiting = undefined;
    }
  });
  return {
    on: function (name, listener) { listeners[name] = listener; },
    mount: function (element) { element.appendChild(frame); },
    tokenise: function () {
      return new Promise(function (resolve, reject) {
        waiting = { resolve: resolve, reject: reject };
        frame.contentWindow.postMessage('tokenise', '*');
      });
    },
  };
};
`;

/**
 * Runs inside the frame. Regex backslashes are doubled because this is a template literal. The
 * number check doubles every second digit from the right: 4242 4242 4242 4242 gives 8 × 2 + 8 × 8
 * = 80, which divides by ten, so it passes. In isFuture the month counts from one while Date
 * counts from zero, so 12/30 becomes 1 January 2031 and a card stays good through its last month.
 * Errors are shown only for fields the player has left, but isComplete counts them all. The token
 * keeps just the brand and last four digits, such as "tmp-visa-4242", which depositRoutes.ts takes
 * apart.
 */
const FIELDS_SCRIPT = `
const options = JSON.parse(decodeURIComponent(location.hash.slice(1)) || '{}');
const { appearance = {}, style = { base: appearance.input || {} } } = options;
const colors = options.colors || { fg: appearance.colorPrimary, border: appearance.colorBorder,
  bg: appearance.colorBackground, error: appearance.colorError, placeholder: appearance.colorSecondary,
  primary: appearance.colorPrimary };
for (const [name, value] of Object.entries(colors)) document.documentElement.style.setProperty('--' + name, value);
document.body.style.fontFamily = style.base.fontFamily;
const form = document.forms[0];
const digitsOf = (text) => text.replace(/\\D/g, '');
const BRANDS = { 3: 'amex', 4: 'visa', 5: 'mastercard', 6: 'discover' };
const KINDS = { 4444: 'CREDIT_CARD', 1117: 'PREPAID_CARD' };
const brandOf = (number) => BRANDS[number[0]] || 'card';
const passesCheck = (number) => [...number].reverse().reduce((sum, digit, place) => {
  const value = place % 2 ? digit * 2 : +digit;
  return sum + (value > 9 ? value - 9 : value);
}, 0) % 10 === 0;
const isFuture = (text) => {
  const [month, year] = [+text.slice(0, 2), 2000 + +text.slice(2)];
  const now = new Date();
  return month >= 1 && month <= 12 && new Date(year, month) > now;
};
const left = new Set();
function read() {
  const number = digitsOf(form.ccNumber.value);
  const errors = {
    ccName: !form.ccName.value.trim(),
    ccNumber: number.length < 15 || !passesCheck(number),
    ccExpiration: !(digitsOf(form.ccExpiration.value).length === 4 && isFuture(digitsOf(form.ccExpiration.value))),
    ccCvc: digitsOf(form.ccCvc.value).length !== (brandOf(number) === 'amex' ? 4 : 3),
  };
  const wrong = Object.keys(errors).filter((name) => errors[name]);
  return { number, wrong, cardType: errors.ccNumber ? null : KINDS[number.slice(-4)] || null };
}
const tell = (message) => parent.postMessage(message, '*');
function report() {
  const { wrong, cardType } = read();
  const shown = wrong.filter((name) => left.has(name));
  for (const input of form.querySelectorAll('input')) input.setAttribute('aria-invalid', shown.includes(input.name));
  tell({ fields: { isComplete: wrong.length === 0, errors: shown, cardType } });
}
form.addEventListener('input', ({ target }) => {
  if (target === form.ccNumber) target.value = digitsOf(target.value).slice(0, 16).replace(/(.{4})(?=.)/g, '$1 ');
  if (target === form.ccExpiration) target.value = digitsOf(target.value).slice(0, 4).replace(/^(..)(?=.)/, '$1/');
  if (target === form.ccCvc) target.value = digitsOf(target.value).slice(0, 4);
  report();
});
form.addEventListener('focusout', ({ target }) => { left.add(target.name); report(); });
form.addEventListener('submit', (event) => event.preventDefault());
addEventListener('message', ({ source, data }) => {
  if (source !== parent || data !== 'tokenise') return;
  const { number, wrong, cardType } = read();
  tell({ result: wrong.length ? {} : { token: 'tmp-' + brandOf(number) + '-' + number.slice(-4), cardType } });
});
new ResizeObserver(() => tell({ height: Math.ceil(form.getBoundingClientRect().height) })).observe(form);
tell({ ready: true });
`;

/**
 * The colour variables have no values here: FIELDS_SCRIPT sets them from the options, so a name
 * changed in one place must change in the other. The family name has to match the one the
 * embedding page passes as fontFamily, and the font addresses resolve against the frame's own
 * origin.
 */
const FIELDS_STYLE = `
@font-face { font-family: 'Roboto Condensed'; font-weight: 400; src: url(/fonts/400Regular.ttf) }
@font-face { font-family: 'Roboto Condensed'; font-weight: 600; src: url(/fonts/600SemiBold.ttf) }
* { box-sizing: border-box }
html { color-scheme: light }
body { margin: 0; color: var(--fg); font-size: 14px; line-height: 20px }
form { display: grid; grid-template-columns: 1fr 1fr; gap: 12px; padding: 2px }
label { display: grid; gap: 4px; font-weight: 600 }
.wide { grid-column: 1 / -1 }
input { width: 100%; height: 48px; padding: 0 7px; border: 1px solid var(--border); border-radius: 6px;
  background: var(--bg); color: var(--fg); font-family: inherit; font-size: 16px }
input::placeholder { color: var(--placeholder); opacity: 1 }
input:focus { outline: 2px solid var(--primary); outline-offset: -1px }
input[aria-invalid=true] { border-color: var(--error) }
p { margin: 0; color: var(--fg); font-size: 12px; line-height: 16px }
`;

/**
 * Builds the same document for both providers, since everything that differs comes in after the
 * "#", which browsers don't send to the server. The input names are a contract: the script reads
 * the form by them and reports them to the page as the names of wrong fields.
 */
function fieldsPage(c: Context) {
  // Style and script go through raw because html would escape their quotes and angle brackets. The
  // script comes after the form, as it takes document.forms[0] as soon as it runs.
  return c.html(
    html`<!doctype html>
      <html lang="en">
        <head>
          <meta charset="utf-8" />
          <meta name="viewport" content="width=device-width, initial-scale=1" />
          <title>Card details</title>
          ${raw(`<style>${FIELDS_STYLE}</style>`)}
        </head>
        <body>
          <form autocomplete="on">
            <label class="wide">Name on Card <input name="ccName" autocomplete="cc-name" /></label>
            <label class="wide"
              >Card Number
              <input name="ccNumber" autocomplete="cc-number" inputmode="numeric" placeholder="0000 0000 0000 0000" />
            </label>
            <label
              >Expires <input name="ccExpiration" autocomplete="cc-exp" inputmode="numeric" placeholder="MM/YY"
            /></label>
            <label>CVV <input name="ccCvc" autocomplete="cc-csc" inputmode="numeric" placeholder="000" /></label>
            <p class="wide">Sandbox cards: 4242 4242 4242 4242 is approved, 4000 0000 0000 0002 is declined.</p>
          </form>
          ${raw(`<script>${FIELDS_SCRIPT}</script>`)}
        </body>
      </html>`,
  );
}

/** The fields use the fonts of the page that they stand in. */
const FONTS = ['400Regular', '600SemiBold'];
/**
 * Finds the file inside the installed package, so the name must match both its folder and its file
 * name. It is read synchronously on each request, and a missing file throws there rather than at
 * start.
 */
const fontFile = (name: string) =>
  readFileSync(require.resolve(`@expo-google-fonts/roboto-condensed/${name}/RobotoCondensed_${name}.ttf`));

/** Two providers, each with its script and its own origin. */
const SCRIPTS = {
  'card-fields': '/safecharge_resources/v1/websdk/safecharge.js',
  'card-checkout': '/components.js',
};

/**
 * Registers three kinds of route for each provider: the script, the page for the frame and the
 * fonts. The script paths differ, but both serve the same sdk.
 */
export function cardFields(app: Hono): void {
  for (const [site, path] of Object.entries(SCRIPTS)) {
    // The origin written into the script is that of the same provider site, so the frame it opens
    // lands on the fields route registered just below.
    app.get(`/sites/${site}${path}`, (c) =>
      c.body(sdk(siteUrl(c.req.url, site)), 200, { 'content-type': 'text/javascript' }),
    );
    app.get(`/sites/${site}/fields`, fieldsPage);
    for (const font of FONTS) {
      // Browsers load web fonts under cross-origin rules, so a page on another origin can use
      // these files only with this header.
      app.get(`/sites/${site}/fonts/${font}.ttf`, (c) =>
        c.body(fontFile(font), 200, { 'access-control-allow-origin': '*', 'content-type': 'font/ttf' }),
      );
    }
  }
}
