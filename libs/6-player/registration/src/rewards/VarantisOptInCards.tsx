/*
 * Draws three overlapping loyalty cards as a single SVG, hidden from screen readers as decoration.
 */
import { View } from 'react-native';
import { SvgXml } from 'react-native-svg';

/**
 * The edge colour also paints the lines and the star, so two colours make a card.
 */
const card = (place: string, color: string, edge: string) =>
  `<g transform="${place}"><rect width="132" height="84" rx="9" fill="${color}" stroke="${edge}" stroke-width="1.5"/><path d="M14 22h34M14 30h20" stroke="${edge}" stroke-width="3" stroke-linecap="round"/><path d="M104 16l4 9 10 1-7 7 2 10-9-5-9 5 2-10-7-7 10-1z" fill="${edge}"/><path d="M14 66h52" stroke="${edge}" stroke-opacity=".6" stroke-width="4" stroke-linecap="round"/></g>`;

/**
 * Built once at load. Later cards are painted over earlier ones, so the one turned by -9 degrees
 * lies in front.
 */
const CARDS = `<svg viewBox="0 0 221 147">${card('translate(66 12) rotate(12)', '#3E4243', '#BCBCB7')}${card('translate(46 26) rotate(2)', '#752533', '#F0D9A8')}${card('translate(18 48) rotate(-9)', '#8A7637', '#FFF3D0')}</svg>`;

/** The cards of the loyalty programme. */
export const VarantisOptInCards = ({ width = 221, height = 147 }: { width?: number; height?: number }) => (
  <View accessible={false} aria-hidden importantForAccessibility="no-hide-descendants">
    <SvgXml xml={CARDS} width={width} height={height} />
  </View>
);
