import { literal, withoutRefresh } from './pageRules';

/**
 * A document as text, prepared for a frame without an origin. Inside, the page finds the same way to
 * speak to the app as in the phone's web view. Links are reported in place of being followed, marked
 * with a key that only this frame knows, so that a page can't pass its own messages off as links.
 */
export function framedText(html: string, key: string, scriptBeforeLoad = ''): string {
  const script = `
    window.ReactNativeWebView = { postMessage: function (data) { parent.postMessage(data, '*'); } };
    (function (key) {
      addEventListener('click', function (event) {
        var link = event.target.closest && event.target.closest('a[href]');
        if (!link || link.getAttribute('href').charAt(0) === '#') return;
        event.preventDefault();
        parent.postMessage({ pageViewKey: key, link: link.href }, '*');
      });
      addEventListener('message', function (event) {
        if (event.source === parent && event.data && event.data.pageViewKey === key) {
          event.stopImmediatePropagation();
          (0, eval)(event.data.script);
        }
      });
    })(${literal(key)});
    ${scriptBeforeLoad.replace(/<\/(script)/gi, '<\\/$1')}`;
  const tag = `<script>${script}</script>`;
  // The doctype has to stay first, or the page is laid out by the rules of old browsers.
  const doctype = /^\s*<!doctype[^>]*>/i.exec(html)?.[0] ?? '';
  return `${doctype || '<!doctype html>'}${tag}${withoutRefresh(html.slice(doctype.length))}`;
}
