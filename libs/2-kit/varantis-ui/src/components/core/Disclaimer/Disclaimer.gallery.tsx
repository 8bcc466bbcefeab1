/*
 * Puts the disclaimers into the gallery, with the codes of the disclaimerLines table as variants,
 * so the list of codes is not repeated here.
 */
import type { GalleryEntry } from '../../../gallery/types';
import { disclaimerLines } from './disclaimerLines';
import { getDisclaimerComponent } from './getDisclaimerComponent';
import { GoogleRequiredRGDisclaimer } from './GoogleRequiredRGDisclaimer';

function Disclaimer({ regionCode, notice }: { regionCode?: string; notice?: boolean }) {
  // The notice replaces the regional text; the region then only decides between its Canadian and
  // its general wording.
  if (notice) return <GoogleRequiredRGDisclaimer regionCode={regionCode} />;
  return getDisclaimerComponent(
    regionCode,
    undefined,
    'Varantis Sportsbook',
    'https://help.varantis.example/responsible-gaming',
  );
}

export const gallery: GalleryEntry = {
  name: 'Disclaimer',
  component: Disclaimer,
  width: 340,
  variants: { regionCode: disclaimerLines },
  states: { notice: { notice: true }, 'notice in Canada': { notice: true, regionCode: 'on' } },
};
