/** @jest-environment node */
const { splitWebBundle } = require('./splitWebBundle');

/**
 * Resolved from Expo's own folder, so that the mock replaces the copy Expo itself would load, not
 * another one that a hoisted install may hold.
 */
const manifest = require.resolve('@expo/metro-config/package.json', { paths: [require.resolve('expo/package.json')] });

it('refuses a web export with another version of Expo, names the way out, and leaves the phone alone', async () => {
  jest.doMock(manifest, () => ({ version: '99.0.0' }));
  const expoResult = { artifacts: [], assets: [] };
  const config = { serializer: { customSerializer: async (..._input: unknown[]) => expoResult } };
  // The return value is dropped: the wrapped serializer is expected in `config` itself, which
  // `exportFor` reads anew at each call.
  splitWebBundle(config, { comesWithPage: () => true });
  const exportFor = (platform: string) =>
    config.serializer.customSerializer(
      'entry.js',
      [],
      { transformOptions: { platform } },
      { serializerOptions: { exporting: true, splitChunks: true } },
    );

  await expect(exportFor('web')).rejects.toThrow(/99\.0\.0 is installed.*WEB_BUNDLE_SPLITTER=off/);
  await expect(exportFor('android')).resolves.toBe(expoResult);
});
