// Runs in the browser: the bundler turns every `import()` into a call of this.
const expoImport = require('expo/internal/async-require-module');

const arrived = new Set();

async function fetchFile(address) {
  await globalThis.__loadBundleAsync(address);
  arrived.add(address);
}

module.exports = function importLater(id, addressesById, name) {
  const addresses = addressesById?.[id];
  // The development server names one address, and code that came with the page has none.
  if (!Array.isArray(addresses)) return expoImport(id, addressesById, name);
  // That the module itself is there says nothing: it may have come for another import, ahead of what it needs.
  if (addresses.every((address) => arrived.has(address))) return expoImport(id, null, name);

  // The router imports every layout at the start and drops the promise: only one that is awaited is fetched.
  let loading;
  const load = () => (loading ??= Promise.all(addresses.map(fetchFile)).then(() => expoImport(id, null, name)));
  return {
    // oxlint-disable-next-line unicorn/no-thenable
    then: (onLoaded, onFailed) => load().then(onLoaded, onFailed),
    catch: (onFailed) => load().catch(onFailed),
    finally: (onSettled) => load().finally(onSettled),
  };
};
