/*
 * Draws a line one unit high across the full width, fading from dark brown to gold.
 */
import { LinearGradient } from 'expo-linear-gradient';

export const GoldDivider = ({ marginTop = 12 }: { marginTop?: number }) => (
  <LinearGradient
    colors={['#251F12', '#C5A459']}
    start={{ x: 0, y: 0 }}
    end={{ x: 1, y: 0 }}
    style={{ height: 1, width: '100%', marginTop }}
  />
);
