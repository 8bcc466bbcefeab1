/*
 * Judges each address twice, first with the build variable unset and then as a release. The
 * variable belongs to the whole process, so it is deleted after each case, or the next one would
 * start as a release.
 */
import { isSecureAddress } from './isSecureAddress';

afterEach(() => delete process.env.EXPO_PUBLIC_BUILD);

it.each([
  ['https://help.varantis.example/ms', true, true],
  ['http://help.localhost:4600/ms', true, false],
  ['http://localhost:4600', false, false],
  ['http://help.localhost.evil.example', false, false],
  ['http://help.localhost@evil.example', false, false],
  ['http://evil.example\\@help.localhost', false, false],
  ['javascript://help.localhost/%0Aalert(1)', false, false],
])('%s is secure: %s, in a release: %s', (address, inSandbox, inRelease) => {
  expect(isSecureAddress(address)).toBe(inSandbox);
  process.env.EXPO_PUBLIC_BUILD = 'release';
  expect(isSecureAddress(address)).toBe(inRelease);
});
