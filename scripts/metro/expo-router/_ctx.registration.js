// Runs in the browser: the pages of the sign-up as a web site of its own, in the place of the app's.
// Expo tells how pages are imported only to files whose path holds "expo-router/_ctx".
import '../../../global.css';

const folders = {
  './': require.context(
    '../../../libs/9-shell/app-shell/src/registrationSite/routes',
    false,
    /\.tsx$/,
    process.env.EXPO_ROUTER_IMPORT_MODE,
  ),
  './(steps)/': require.context('../../../app/registration', false, /\.tsx$/, process.env.EXPO_ROUTER_IMPORT_MODE),
  './verification/': require.context('../../../app/verification', false, /\.tsx$/, process.env.EXPO_ROUTER_IMPORT_MODE),
  // The texts that players accept are read above the step.
  './(modal)/': require.context(
    '../../../app/(modal)',
    false,
    /\/(_layout|web-view)\.tsx$/,
    process.env.EXPO_ROUTER_IMPORT_MODE,
  ),
  './(dialog)/': require.context(
    '../../../app/(dialog)',
    false,
    /\/(_layout|geo-compliance(-error)?)\.tsx$/,
    process.env.EXPO_ROUTER_IMPORT_MODE,
  ),
};
const pages = new Map(
  Object.entries(folders).flatMap(([folder, files]) =>
    files.keys().map((file) => [file.replace('./', folder), () => files(file)]),
  ),
);

export const ctx = Object.assign((page) => pages.get(page)(), { keys: () => [...pages.keys()] });
