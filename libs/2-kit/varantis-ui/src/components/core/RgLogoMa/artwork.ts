/*
 * Builds the logo as SVG text once for each theme, both from one template that differs only in its
 * ink. The plain line of text takes its font name from the bold one.
 */
import { MARK_FONT } from '../../../icons/drawingSvg';

/**
 * Only the first "Bold" in the name is replaced; a name without it would come through unchanged.
 */
const PLAIN_FONT = MARK_FONT.replace('Bold', 'Regular');

const draw = (ink: string) => `<svg xmlns="http://www.w3.org/2000/svg" width="203" height="24" viewBox="0 0 203 24">
<g fill="none" stroke="${ink}" stroke-width="1.8" stroke-linecap="round" stroke-linejoin="round"><circle cx="12" cy="12" r="10.5"/><path d="M7 12.5l3.4 3.4L17 8.6"/></g>
<g fill="${ink}" font-family="${MARK_FONT}"><text x="29" y="10.5" font-size="10" font-weight="700" textLength="172">PLAY RESPONSIBLY IN THE BAY STATE</text><text x="29" y="21.5" font-size="10" font-family="${PLAIN_FONT}">Massachusetts responsible gaming</text></g>
</svg>`;

export const RG_LOGO_MA_LIGHT_SVG = draw('#232424');
export const RG_LOGO_MA_DARK_SVG = draw('#FFFFFF');
