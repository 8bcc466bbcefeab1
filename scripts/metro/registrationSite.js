// Runs in the browser: the pages of the sign-up as a web site of its own, in the place of the app's.
import '../../global.css';

const folders = {
  './': require.context('../../libs/app-shell/src/registrationSite/routes', false, /\.tsx$/, 'lazy'),
  './(steps)/': require.context('../../app/registration', false, /\.tsx$/, 'lazy'),
  './verification/': require.context('../../app/verification', false, /\.tsx$/, 'lazy'),
  './(dialog)/': require.context('../../app/(dialog)', false, /\/(_layout|geo-compliance(-error)?)\.tsx$/, 'lazy'),
};
const pages = new Map(
  Object.entries(folders).flatMap(([folder, files]) =>
    files.keys().map((file) => [file.replace('./', folder), () => files(file)]),
  ),
);

export const ctx = Object.assign((page) => pages.get(page)(), { keys: () => [...pages.keys()] });
