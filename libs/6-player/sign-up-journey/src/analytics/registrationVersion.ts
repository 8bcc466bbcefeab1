/*
 * Builds the text that tells which sign-up is running, from the flow, the kind of device and the
 * jurisdiction. The rewards flow is settled first and never looks at the jurisdiction; otherwise
 * that only decides on the prefix, as in 'prove independent mobile web'.
 */
import { getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { Dimensions, Platform } from 'react-native';
import { registrationFlowState } from '../flow/flowStore';
import { isStandAlone } from '../flow/isStandAlone';
import { isProveEnabled } from '../flow/jurisdictionFlags';
import { mapTierIntegerToName } from '../views/tiers';
import { isDesktopWidth } from '../views/widths';

function platformText(): string {
  if (Platform.OS !== 'web') return 'android';
  const site = isDesktopWidth(Dimensions.get('window').width) ? 'desktop' : 'mobile web';
  return isStandAlone() ? `independent ${site}` : site;
}

/** Which of the sign-ups the player goes through. Every report of registration carries it. */
export function getRegistrationVersion(jurisdictionCode?: string | null): string {
  const { flowType, rewardsTier } = registrationFlowState.context.peek();
  if (flowType === 'rewards') {
    return `varantis rewards ${mapTierIntegerToName(rewardsTier ?? 0).toLowerCase()} ${platformText()}`;
  }
  // Null and undefined fall back to the current jurisdiction, but an empty string is kept.
  const code = jurisdictionCode ?? getCurrentJurisdiction()?.jurisdictionCode;
  return `${isProveEnabled(code) ? 'prove ' : ''}${platformText()}`;
}
