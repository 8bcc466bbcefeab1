import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';

interface InsetLabelGradientProps {
  topColor: string;
  bottomColor: string;
}

/** Two halves with a hard edge, for a label that lies across the edge of its frame. */
export const InsetLabelGradient = ({ topColor, bottomColor }: InsetLabelGradientProps) => (
  <LinearGradient colors={[topColor, bottomColor]} locations={[0.5, 0.5]} style={StyleSheet.absoluteFill} />
);
