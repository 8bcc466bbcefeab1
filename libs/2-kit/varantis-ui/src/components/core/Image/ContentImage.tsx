/*
 * Draws the pictures that an icon string of content names. parseIconString turns the string into
 * one part, or a list of parts when it holds "@", and Part sends each on to the registered team
 * component or to NamedImage. A part that could not be read draws nothing.
 */
import { View } from 'react-native';
import { getTeamPicture } from '../../../setup/registrations';
import { useWithTeams } from '../../../setup/teamData';
import type { ImageProps } from './imageProps';
import { type ParsedIcon, parseIconString } from './iconStrings';
import { NamedImage } from './NamedImage';
import { sizeStyles } from './sizes';

const Part = ({ part, ...props }: ImageProps & { part: ParsedIcon }) => {
  const Team = useWithTeams(getTeamPicture);
  // A size that gives no pixels, such as "odd", makes the team 16 wide.
  if (part.foundTeam && Team)
    // oxlint-disable-next-line react/static-components -- registered once, at start-up
    return <Team team={part.foundTeam} size={sizeStyles(props.size ?? 'md').sizeMap.width ?? 16} />;
  // Reached when no team component is registered: "Buffalo Bills" becomes "logo_buffalo_bills".
  if (part.isTeam) return <NamedImage {...props} name={`logo_${part.name.toLowerCase().replaceAll(' ', '_')}`} />;
  // Comes before isIcon, since an address with "logo_" in it sets both flags.
  if (part.isUrl) return <NamedImage {...props} name={undefined} src={part.name.replace(/^\/\//, 'https://')} />;
  return part.isIcon ? <NamedImage {...props} name={part.name} /> : null;
};

/** Draws what an icon string of content names: an icon, a picture, a team, or the two of a match. */
export const ContentImage = ({ name, ...props }: ImageProps) => {
  const parsed = useWithTeams(() => parseIconString(name));
  if (!Array.isArray(parsed)) return parsed ? <Part {...props} part={parsed} /> : null;
  return (
    <View className="flex-row items-center gap-2xs">
      {parsed.map((part, index) => part && <Part key={`${index}-${part.name}`} {...props} part={part} />)}
    </View>
  );
};
