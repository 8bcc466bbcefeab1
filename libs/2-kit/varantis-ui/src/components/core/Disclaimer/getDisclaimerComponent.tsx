import type { ReactElement } from 'react';
import type { LinkOpener } from '../Link/openLink';
import * as disclaimers from './disclaimers';

const byRegion = {
  wv: disclaimers.WVDisclaimer,
  nj: disclaimers.NJDisclaimer,
  pa: disclaimers.PADisclaimer,
  nv: disclaimers.NVDisclaimer,
  md: disclaimers.MDDisclaimer,
  nc: disclaimers.NCDisclaimer,
  ma: disclaimers.MADisclaimer,
  az: disclaimers.AZDisclaimer,
  co: disclaimers.CODisclaimer,
  wy: disclaimers.WYDisclaimer,
  on: disclaimers.ONDisclaimer,
  ab: disclaimers.ABDisclaimer,
  la: disclaimers.LADisclaimer,
  ks: disclaimers.KSDisclaimer,
  me: disclaimers.MEDisclaimer,
  in: disclaimers.INDisclaimer,
  ia: disclaimers.IADisclaimer,
  tn: disclaimers.TNDisclaimer,
  ny: disclaimers.NYDisclaimer,
  il: disclaimers.ILDisclaimer,
  mo: disclaimers.MODisclaimer,
  ms: disclaimers.MSDisclaimer,
  pr: disclaimers.PRDisclaimer,
  'wa-ov': disclaimers.WAOVDisclaimer,
};

/** The disclaimer of a jurisdiction, whose code is matched as it is stored: in lower case. */
export function getDisclaimerComponent(
  regionCode?: string,
  onLinkPress?: LinkOpener,
  brandDisplayName?: string,
  rgHelpUrl?: string,
  showCasinoSpecific?: boolean,
): ReactElement {
  const isKnown = regionCode !== undefined && Object.hasOwn(byRegion, regionCode);
  const Disclaimer = isKnown ? byRegion[regionCode as keyof typeof byRegion] : disclaimers.DefaultDisclaimer;
  return <Disclaimer {...{ regionCode, onLinkPress, brandDisplayName, rgHelpUrl, showCasinoSpecific }} />;
}
