/*
 * Looks up a team's abbreviation and colours by name and draws the text twice, the shadow copy
 * behind the coloured one.
 */
import { View } from 'react-native';
import { Display } from '../../core/Typography/Typography';
import { useTeamColors } from '../Teams';

export interface TeamAbbrevProps {
  teamName?: string;
  colorOverride?: string;
  shadowColor?: string;
  shadowOffset?: { x: number; y: number };
}

/** A team's abbreviation as lettering with a hard shadow. */
export const TeamAbbrev = ({ teamName, colorOverride, shadowColor = '#000000', shadowOffset }: TeamAbbrevProps) => {
  const { abbreviation, colors } = useTeamColors(teamName);
  // Drops everything up to the first hyphen and keeps later ones: "nba-den-b" becomes "DEN-B".
  // With no hyphen nothing is left, and the component draws nothing.
  const text = abbreviation?.split('-').slice(1).join('-').toUpperCase();
  if (!text) return null;
  const { x, y } = shadowOffset ?? { x: 2, y: 2 };
  // The shadow is absolute, so the front copy alone sets the size. It is hidden from screen
  // readers, which would otherwise read the text twice.
  return (
    <View className="h-full items-start justify-end">
      <View className="relative">
        <Display
          aria-hidden
          size="xl-bold"
          color={shadowColor}
          className="absolute z-0 w-full"
          style={{ left: x, top: y, includeFontPadding: false }}
        >
          {text}
        </Display>
        <Display
          size="xl-bold"
          color={colorOverride || colors[1] || '#FFFFFF'}
          className="z-[1]"
          style={{ includeFontPadding: false }}
        >
          {text}
        </Display>
      </View>
    </View>
  );
};
