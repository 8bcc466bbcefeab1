import { View } from 'react-native';

import { Drawing } from './Drawing';

interface ArtworkProps {
  xml: string;
  aspectRatio: number;
  /** Without one it carries no meaning of its own. */
  label?: string;
}

/** A drawing that fills its place and is cut at the edges, as a photograph would be. */
export const Artwork = ({ xml, aspectRatio, label }: ArtworkProps) => (
  <View
    className="w-full overflow-hidden"
    style={{ aspectRatio }}
    accessible={Boolean(label)}
    role={label ? 'img' : undefined}
    accessibilityLabel={label}
    aria-hidden={!label}
  >
    <Drawing xml={xml} width="100%" height="100%" preserveAspectRatio="xMidYMid slice" />
  </View>
);
