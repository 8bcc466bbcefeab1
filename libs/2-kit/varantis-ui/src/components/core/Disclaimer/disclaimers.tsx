/*
 * Offers the disclaimers as ready components for callers that know the jurisdiction when they
 * write the code. Each is made by one factory from its entry in disclaimerLines, so the wording
 * stays in that table. The council's lines can also be shown by themselves.
 */
import type { LinkOpener } from '../Link/openLink';
import { type DisclaimerFacts, councilLines, disclaimerLines } from './disclaimerLines';
import { DisclaimerText } from './DisclaimerText';

export interface DisclaimerProps extends DisclaimerFacts {
  onLinkPress?: LinkOpener;
}

/**
 * Call it at module level only: a component made during a render would be a new type each time,
 * and React would mount it afresh.
 */
function createDisclaimer(code: keyof typeof disclaimerLines) {
  // The link handler goes to the paragraph; everything else is passed on as facts for the wording.
  const Disclaimer = ({ onLinkPress, ...facts }: DisclaimerProps) => (
    <DisclaimerText lines={disclaimerLines[code](facts)} onLinkPress={onLinkPress} />
  );
  // The inner function has the same name for every code, so this tells them apart in React's
  // developer tools.
  Disclaimer.displayName = `Disclaimer(${code})`;
  return Disclaimer;
}

export const WVDisclaimer = createDisclaimer('wv');
export const NJDisclaimer = createDisclaimer('nj');
export const PADisclaimer = createDisclaimer('pa');
export const NVDisclaimer = createDisclaimer('nv');
export const MDDisclaimer = createDisclaimer('md');
export const NCDisclaimer = createDisclaimer('nc');
export const MADisclaimer = createDisclaimer('ma');
export const AZDisclaimer = createDisclaimer('az');
export const CODisclaimer = createDisclaimer('co');
export const WYDisclaimer = createDisclaimer('wy');
export const ONDisclaimer = createDisclaimer('on');
export const ABDisclaimer = createDisclaimer('ab');
export const LADisclaimer = createDisclaimer('la');
export const KSDisclaimer = createDisclaimer('ks');
export const MEDisclaimer = createDisclaimer('me');
export const INDisclaimer = createDisclaimer('in');
export const IADisclaimer = createDisclaimer('ia');
export const TNDisclaimer = createDisclaimer('tn');
export const NYDisclaimer = createDisclaimer('ny');
export const ILDisclaimer = createDisclaimer('il');
export const MODisclaimer = createDisclaimer('mo');
export const MSDisclaimer = createDisclaimer('ms');
export const PRDisclaimer = createDisclaimer('pr');
export const WAOVDisclaimer = createDisclaimer('wa-ov');
/**
 * Its wording is fixed but its helpline follows regionCode: with "nv" it shows 1-800-522-4700,
 * without a region 1-800-GAMBLER.
 */
export const DefaultDisclaimer = createDisclaimer('default');

/** The state's council or network; nothing for a state without one here. */
export const CasinoStateSpecificDisclaimer = ({
  regionCode,
  onLinkPress,
}: Pick<DisclaimerProps, 'regionCode' | 'onLinkPress'>) => {
  // An unknown or absent code gives no lines, and then nothing is rendered, not even an empty
  // paragraph.
  const lines = councilLines(regionCode);
  return lines.length > 0 ? <DisclaimerText lines={lines} onLinkPress={onLinkPress} /> : null;
};
