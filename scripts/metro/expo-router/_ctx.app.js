// The table of routes: the files of `app/`, which an app that is a casino alone shows at addresses of its own.
// Expo tells how pages are imported only to files whose path holds "expo-router/_ctx".
import { isCasinoOnly } from '@varantis/core-buildtime-config/is-casino-only';
import { ctx as files } from 'expo-router/_ctx';
import { placesInCasinoApp } from '../../../libs/9-shell/app-shell/src/casinoApp/routeTable';

// Pages that only this app has.
const own = require.context(
  '../../../libs/9-shell/app-shell/src/casinoApp/routes',
  true,
  /\.tsx$/,
  process.env.EXPO_ROUTER_IMPORT_MODE,
);

function tableOfCasinoApp() {
  const pages = new Map();
  for (const file of files.keys()) for (const place of placesInCasinoApp(file)) pages.set(place, () => files(file));
  for (const file of own.keys()) pages.set(file, () => own(file));
  return Object.assign((page) => pages.get(page)(), { keys: () => [...pages.keys()] });
}

export const ctx = isCasinoOnly ? tableOfCasinoApp() : files;
