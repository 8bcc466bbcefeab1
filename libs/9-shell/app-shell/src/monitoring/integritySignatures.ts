const CONTROLLED_COMPONENTS = [
  'controlled-account-closure',
  'controlled-bet-placement',
  'controlled-bet-referral',
  'controlled-bet-selections',
  'controlled-betslip-validation',
  'controlled-cashout',
  'controlled-geolocation',
  'controlled-kyc-documents',
  'controlled-registration-submit',
  'controlled-responsible-gaming',
  'controlled-static-verification',
  'controlled-tethered-registration',
] as const;

const UNSIGNED = '0'.repeat(40);

/** The build hands over what it computed from the components' source, as a JSON record. */
function builtIn(): Record<string, unknown> {
  try {
    return (JSON.parse(process.env.EXPO_PUBLIC_INTEGRITY_SIGNATURES ?? '') as Record<string, unknown>) ?? {};
  } catch {
    return {};
  }
}

/** What a regulator compares with the certified components. Zeros mark one that the build did not sign. */
export function readIntegritySignatures(): Record<string, string> {
  const signatures = builtIn();
  return Object.fromEntries(
    CONTROLLED_COMPONENTS.map((key) => {
      const signature = signatures[key];
      return [key, typeof signature === 'string' && /^[0-9a-f]{40}$/i.test(signature) ? signature : UNSIGNED];
    }),
  );
}
