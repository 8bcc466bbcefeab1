import { guardedText, inlined, literal, withHead } from './pageRules';

interface FrameScript {
  /** Marks what the app's script says, so that a page can't pass its own messages off as links. */
  key: string;
  /** For a text from outside, in which nothing else runs. */
  nonce?: string;
  scriptBeforeLoad?: string;
}

/**
 * A text from outside keeps its frame: a page in its place could ask for a password. A link that a drawing repeats by
 * <use> can't be seen from here, so a press on it does nothing. By whatever way a text leaves, the app puts it back.
 */
const staying = (nonce: string) => `
      addEventListener('click', function (event) {
        if (event.defaultPrevented || !(event.target instanceof SVGUseElement)) return;
        event.preventDefault();
        // The arrow of a text that folds out may be such a drawing.
        var summary = event.target.closest('summary');
        if (summary) summary.click();
      });
      addEventListener('pagehide', function (event) {
        // With the whole app kept for the browser's "Back", the text stays in its place.
        if (!event.persisted) app.postMessage({ textThatLeft: ${literal(nonce)} }, '*');
      });`;

/**
 * A document as text, prepared for a frame without an origin. Inside, the page finds the same way to speak to the app
 * as in the phone's web view. Links are reported in place of being followed. The script takes itself out of the page
 * and holds on to the app's window, so that no vendor's script can read the key there or have it sent elsewhere.
 */
export function framedText(html: string, { key, nonce, scriptBeforeLoad = '' }: FrameScript): string {
  const script = `
    document.currentScript.remove();
    (function (app, key) {
      window.ReactNativeWebView = { postMessage: function (data) { app.postMessage(data, '*'); } };
      addEventListener('click', function (event) {
        if (!(event.target instanceof Element)) return;
        // Not by the element's own method: in a form, a field of that name would stand in its place.
        var link = Element.prototype.closest.call(event.target, 'a, area, math [href]');
        if (!link) return;
        var isHandled = event.defaultPrevented;
        event.preventDefault();
        // In a drawing an animation may change where a link leads, so there none is followed, not even to a place here.
        var isPlain = typeof link.href === 'string';
        var address = link.getAttribute('href') || link.getAttributeNS('http://www.w3.org/1999/xlink', 'href') || '';
        if (address.charAt(0) !== '#') {
          if (address) app.postMessage({ pageViewKey: key, link: isPlain ? link.href : address }, '*');
        } else if (isPlain && !isHandled) {
          // The browser would look for the place on the page that a <base> names.
          location.replace(location.href.split('#')[0] + address);
        }
      });
      ${nonce ? staying(nonce) : ''}
      addEventListener('message', function (event) {
        if (event.source === app && event.data && event.data.pageViewKey === key) {
          event.stopImmediatePropagation();
          (0, eval)(event.data.script);
        }
      });
    })(parent, ${literal(key)});
    ${scriptBeforeLoad}`;
  return nonce ? guardedText(html, nonce, script) : withHead(html, `<script>${inlined(script)}</script>`);
}
