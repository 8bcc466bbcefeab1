import { guardedText, inlined, literal, withHead } from './pageRules';

interface FrameScript {
  /** Marks what the app's script says, so that a page can't pass its own messages off as links. */
  key: string;
  /** For a text from outside, in which nothing else runs. */
  nonce?: string;
  scriptBeforeLoad?: string;
}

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
        var link = event.target.closest && event.target.closest('a, area, math [href]');
        if (!link) return;
        // In a drawing an animation may change where a link leads, so there none is followed, not even to a place here.
        var isPlain = typeof link.href === 'string';
        var address = link.getAttribute('href') || link.getAttributeNS('http://www.w3.org/1999/xlink', 'href') || '';
        var isPlaceHere = address.charAt(0) === '#';
        if (isPlain && isPlaceHere) return;
        event.preventDefault();
        if (address && !isPlaceHere) app.postMessage({ pageViewKey: key, link: isPlain ? link.href : address }, '*');
      });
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
