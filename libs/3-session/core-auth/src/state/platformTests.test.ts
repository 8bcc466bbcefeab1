/*
 * Checks that both builds export three platform tests, and that just the one named in the row
 * answers true.
 */
import * as phone from './platformTests';
import * as browser from './platformTests.web';

it.each([
  ['phone', phone, 'isAndroid'],
  ['browser', browser, 'isWeb'],
])('the build for a %s is for nothing else', (_name, build, only) => {
  const told = Object.entries(build).filter(([, isIt]) => isIt());
  expect([Object.keys(build).length, told.map(([name]) => name)]).toEqual([3, [only]]);
});
