/** @jest-environment node */
// An ES module, which Node loads by itself and Jest does not.
const load = process.getBuiltinModule('node:module').createRequire(__filename);
const { collectNotices } = load('./notices.mjs') as { collectNotices(): string };

it('brings the licences of the packages and fonts that ship, and of no tool', () => {
  const notices = collectNotices();
  const ofFont = notices.split(/^-{80}$/m).find((notice) => notice.includes('SIL OPEN FONT LICENSE'));
  expect(ofFont).toMatch(/^@expo-google-fonts\//m);
  expect(notices).toMatch(/^react-native \d/m);
  expect(notices).not.toMatch(/^oxlint \d/m);
});
