import type { ReactElement } from 'react';
import type { LinkOpener } from '../Link/openLink';
import { disclaimerLines } from './disclaimerLines';
import { DisclaimerText } from './DisclaimerText';

/** The disclaimer of a jurisdiction, whose code is matched as it is stored: in lower case. */
export function getDisclaimerComponent(
  regionCode?: string,
  onLinkPress?: LinkOpener,
  brandDisplayName?: string,
  rgHelpUrl?: string,
  showCasinoSpecific?: boolean,
): ReactElement {
  const isKnown = regionCode !== undefined && Object.hasOwn(disclaimerLines, regionCode);
  const getLines = disclaimerLines[isKnown ? (regionCode as keyof typeof disclaimerLines) : 'default'];
  const lines = getLines({ regionCode, brandDisplayName, rgHelpUrl, showCasinoSpecific });
  return <DisclaimerText lines={lines} onLinkPress={onLinkPress} />;
}
