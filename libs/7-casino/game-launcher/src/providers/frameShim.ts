/**
 * A studio's page posts to the window around it, and on a phone there is none: its messages come back
 * to itself. This hands them on. What the app delivers has no source, and stays.
 */
export const FRAME_SHIM = `(function () {
  window.addEventListener('message', function (event) {
    var app = window.ReactNativeWebView;
    if (!app || !event.source) return;
    app.postMessage(typeof event.data === 'string' ? event.data : JSON.stringify(event.data));
  });
})();
true;`;
