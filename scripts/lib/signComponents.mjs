import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { root } from './run.mjs';
import { stop } from './say.mjs';

const within = (folder, ...names) => names.map((name) => `${folder}/${name}`);

// How the components' requests go out, and to which address.
const requests = within('1-foundation/core-networking/src', 'client', 'botControl');
const toAccounts = [...requests, '1-foundation/core-buildtime-config/src/pam-api'];
const toBets = [...requests, '4-frame/sportsbook-shared/src/api/endpoints.ts'];
const toIdentity = [
  ...toAccounts,
  ...within('6-player/identity/src/kyc', 'kycApi.ts', 'kycErrors.ts', 'kycSchemas.ts'),
];

/**
 * The source of each certified component, below libs/: what makes its request or decision, and what takes the
 * request to the back-end. Nothing else that it imports is signed, nor who calls it. Whoever moves this code, or
 * lets it follow a rule that stands elsewhere, corrects the table.
 */
const components = {
  'controlled-account-closure': ['8-pages/my-account/src/closure/closureApi.ts', ...toAccounts],
  'controlled-bet-placement': ['5-services/betslip-data/src/controlled-bet-placement', ...toBets],
  'controlled-bet-referral': ['5-services/betslip-data/src/controlled-bet-referral', ...toBets],
  'controlled-bet-selections': ['5-services/betslip-data/src/controlled-bet-selections', ...toBets],
  'controlled-betslip-validation': within(
    '5-services/betslip-data/src/placement',
    'snapshot.ts',
    'validateBeforePlacement.ts',
  ),
  'controlled-cashout': ['5-services/betslip-data/src/controlled-cashout', ...toBets],
  'controlled-geolocation': [
    ...within(
      '5-services/core-geolocation/src',
      'check',
      'device',
      'lifecycle',
      'nativeSdk',
      'sdk',
      'service',
      'store',
    ),
    ...toAccounts,
  ],
  'controlled-kyc-documents': [
    '6-player/sign-up-journey/src/flow/documents.ts',
    ...within('6-player/identity/src', 'kyc/documentForm.ts', 'kyc/documentPart.ts', 'kyc/documentPart.web.ts'),
    ...toIdentity,
  ],
  'controlled-registration-submit': ['6-player/registration/src/controlled-registration-submit', ...toAccounts],
  'controlled-responsible-gaming': [
    '6-player/responsible-gaming/src/controlled-responsible-gaming',
    // Decide whether an exclusion counts as recorded.
    ...within(
      '6-player/responsible-gaming/src',
      'exclusion/selfExclusionApi.ts',
      'coolOff/coolOffState.ts',
      'outcomes/outcomes.ts',
    ),
    '1-foundation/core-networking/src/outcome',
    '3-session/core-auth/src/state/ownerOfRequest.ts',
    ...toAccounts,
  ],
  // The player's number and answers, compared with what is on record.
  'controlled-static-verification': toIdentity,
  'controlled-tethered-registration': [
    '5-services/core-geolocation/src/tethered',
    ...within('6-player/identity/src/venue', 'runBeaconCheck.ts', 'submitTetheredDocuments.ts'),
    ...toIdentity,
  ],
};

function sourcesBelow(folder, path) {
  const file = join(folder, path);
  if (existsSync(file) && statSync(file).isDirectory()) {
    return readdirSync(file).flatMap((name) => sourcesBelow(folder, `${path}/${name}`));
  }
  return existsSync(file) && /(?<!\.test)\.tsx?$/.test(path) ? [path] : [];
}

/**
 * 40 hexadecimal digits that change with the source, and not with its tests. Neither the order in which a system
 * lists a folder nor the line endings of a checkout count.
 */
export function signSource(folder, paths) {
  const files = paths.flatMap((path) => {
    const found = sourcesBelow(folder, path);
    if (found.length === 0) throw new Error(`${path} holds no code`);
    return found;
  });
  const texts = files.sort().map((path) => [path, readFileSync(join(folder, path), 'utf8').replaceAll('\r\n', '\n')]);
  return createHash('sha1').update(JSON.stringify(texts)).digest('hex');
}

/** What a regulator compares with the certified components: the app logs it when it starts. */
export const signComponents = () =>
  Object.fromEntries(
    Object.entries(components).map(([name, paths]) => {
      try {
        return [name, signSource(join(root, 'libs'), paths)];
      } catch ({ message }) {
        return stop(`"${name}" can't be signed: ${message}. Correct its files in scripts/lib/signComponents.mjs.`);
      }
    }),
  );
