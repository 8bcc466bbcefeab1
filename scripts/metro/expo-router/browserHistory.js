// Runs in the browser, in the place of the router's own history, which it wraps. When the app closes a page, the router
// has the browser go back and waits 100 ms for it. A busy browser takes longer, and its late event was then taken for
// the player's own "Back": it opened the page again that had just been closed.
const { createMemoryHistory } = require('expo-router/build/fork/createMemoryHistory');

/** Nothing tells of a browser that stays where it is, as when it has forgotten its oldest pages. */
const LIMIT_MS = 5000;

exports.createMemoryHistory = function createBrowserHistory() {
  const history = createMemoryHistory();
  const { go, listen } = history;
  let isGoing = false;

  history.listen = (listener) => listen.call(history, () => isGoing || listener());
  history.go = async (steps) => {
    const gone = go(steps);
    if (!gone) return;
    isGoing = true;
    const arrived = new Promise((resolve) => {
      const arrive = () => {
        clearTimeout(timer);
        window.removeEventListener('popstate', arrive);
        isGoing = false;
        resolve();
      };
      const timer = setTimeout(arrive, LIMIT_MS);
      window.addEventListener('popstate', arrive);
    });
    await Promise.all([gone, arrived]);
  };
  return history;
};
