import { createHash } from 'node:crypto';
import { readdirSync, readFileSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { root } from './run.mjs';

/** The source of each certified component, below libs/. Whoever moves it corrects this table. */
const components = {
  'controlled-account-closure': ['my-account/src/closure/closureApi.ts'],
  'controlled-bet-placement': ['betslip-data/src/controlled-bet-placement'],
  'controlled-bet-referral': ['controlled-bet-referral/src'],
  'controlled-bet-selections': ['betslip-data/src/controlled-bet-selections'],
  'controlled-betslip-validation': ['betslip-data/src/placement/validateBeforePlacement.ts'],
  'controlled-cashout': ['controlled-cashout/src'],
  'controlled-geolocation': ['core-geolocation/src/adapter', 'core-geolocation/src/service'],
  'controlled-kyc-documents': ['registration/src/kyc/documentForm.ts', 'registration/src/kyc/kycApi.ts'],
  'controlled-registration-submit': ['registration/src/controlled-registration-submit'],
  'controlled-responsible-gaming': ['responsible-gaming/src/controlled-responsible-gaming'],
  'controlled-static-verification': ['registration/src/kyc/kycApi.ts', 'registration/src/kyc/kycSchemas.ts'],
  'controlled-tethered-registration': ['core-geolocation/src/tethered'],
};

const isTest = (name) => /\.test\.tsx?$/.test(name);

function addTo(hash, folder, path) {
  const file = join(folder, path);
  if (statSync(file).isDirectory()) {
    for (const name of readdirSync(file).sort()) if (!isTest(name)) addTo(hash, folder, `${path}/${name}`);
  } else {
    hash.update(`${path}\n`).update(readFileSync(file));
  }
}

/** 40 hexadecimal digits that change with the source, and not with its tests. */
export function signSource(folder, paths) {
  const hash = createHash('sha1');
  for (const path of paths) addTo(hash, folder, path);
  return hash.digest('hex');
}

/** What a regulator compares with the certified components: the app logs it when it starts. */
export const signComponents = () =>
  Object.fromEntries(Object.entries(components).map(([name, paths]) => [name, signSource(join(root, 'libs'), paths)]));
