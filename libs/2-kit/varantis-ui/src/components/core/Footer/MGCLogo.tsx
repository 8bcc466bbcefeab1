/*
 * Shows the Massachusetts commission's logo as a link to its public site, with artwork chosen by
 * mode. The label on the Pressable names the link.
 */
import { SvgXml } from 'react-native-svg';
import { publicSites } from '../Disclaimer/responsibleGaming';
import { linkProps } from '../Link/linkProps';
import type { LinkOpener } from '../Link/openLink';
import { Pressable } from '../Pressable/Pressable';
import { defaultOpenLink } from './defaultOpenLink';
import { MGC_LOGO_DARK_SVG, MGC_LOGO_LIGHT_SVG } from './mgcLogoArtwork';

interface MGCLogoProps {
  mode?: 'light' | 'dark';
  onLinkPress?: LinkOpener;
}

/**
 * An undefined opener, which Footer may pass, falls back to defaultOpenLink; any mode but 'dark'
 * gets the light artwork.
 */
const MGCLogo = ({ mode = 'light', onLinkPress = defaultOpenLink }: MGCLogoProps) => (
  <Pressable
    aria-label="Licensed by Massachusetts Gaming Commission"
    {...linkProps(publicSites.maCommission.url, onLinkPress)}
  >
    <SvgXml xml={mode === 'dark' ? MGC_LOGO_DARK_SVG : MGC_LOGO_LIGHT_SVG} width={150} height={90} />
  </Pressable>
);

export default MGCLogo;
