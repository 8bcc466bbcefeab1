import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';
import { SvgXml } from 'react-native-svg';

/** Lines of a pitch on the brand's colour, in place of an offer's own picture and under it while that loads. */
const PITCH = `<svg viewBox="0 0 600 150" preserveAspectRatio="xMaxYMid slice"><path fill="#fff" fill-opacity="0.08" d="M470 0l-90 150h180L500 0zM540 0l-30 150h90V30z"/><g fill="none" stroke="#fff" stroke-opacity="0.25" stroke-width="4"><circle cx="485" cy="75" r="46"/><path d="M485 0v150M380 150h220"/></g></svg>`;

/**
 * Fills its parent with an offer's picture: never squeezed, and cut off at its left end first. The calm part for the
 * words is there, and the subject at the right.
 */
export const OfferPicture = ({ url }: { url?: string | null }) => (
  <View
    className="bg-brand-vrn-pine"
    style={StyleSheet.absoluteFill}
    aria-hidden
    importantForAccessibility="no-hide-descendants"
  >
    <SvgXml xml={PITCH} width="100%" height="100%" />
    {url ? (
      <Image
        source={url}
        style={StyleSheet.absoluteFill}
        contentFit="cover"
        contentPosition={{ right: 0, top: '50%' }}
        accessible={false}
      />
    ) : null}
  </View>
);
