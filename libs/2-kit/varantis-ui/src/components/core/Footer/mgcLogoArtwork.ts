/**
 * Builds the commission's logo as SVG text in two colourings: ink paints the side lines and
 * lettering, star the star. The light variant uses one dark colour for both; the dark one has
 * white ink.
 */
const draw = (
  ink: string,
  star: string,
) => `<svg xmlns="http://www.w3.org/2000/svg" width="150" height="90" viewBox="0 0 150 90">
<path d="M75 5l6 12 13 2-9.5 9.2 2.300 13L75 35l-11.800 6.200 2.300-13L56 19l13-2z" fill="${star}"/>
<path d="M18 26h30M102 26h30" stroke="${ink}" stroke-width="1.5"/>
<g fill="${ink}" font-family="sans-serif" text-anchor="middle"><text x="75" y="58" font-size="14" font-weight="700">MASSACHUSETTS</text><text x="75" y="72" font-size="10.5">GAMING COMMISSION</text><text x="75" y="85" font-size="8">Licensee</text></g>
</svg>`;

export const MGC_LOGO_LIGHT_SVG = draw('#1B2A4A', '#1B2A4A');
export const MGC_LOGO_DARK_SVG = draw('#FFFFFF', '#E3C77A');
