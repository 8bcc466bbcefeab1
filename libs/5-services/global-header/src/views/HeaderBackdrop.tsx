import { Background } from '@varantis/ui/Background';
import { useGlobalHeaderBackground } from '@varantis/ui/GlobalHeader';
import { useState } from 'react';
import { View } from 'react-native';
import type { PageHeaderBackground } from '../pageHeader/types';
import { FadingIn } from './FadingIn';

interface Colors {
  primaryColor: string;
  secondaryColor: string;
}

/** Colours that a page leaves open are the theme's. */
function getPaint({ primaryColor, secondaryColor, ...rest }: PageHeaderBackground = {}, theme: Colors) {
  const hasGradient = rest.gradient !== undefined && rest.gradient !== 'none';
  return {
    ...rest,
    primaryColor: primaryColor ?? theme.primaryColor,
    secondaryColor: secondaryColor ?? primaryColor ?? theme.secondaryColor,
    colorMode: hasGradient ? (rest.colorMode ?? 'both') : 'primary',
  };
}

/** Fills its parent with the page's colours; the next page's fade in over them. */
export function HeaderBackdrop({ background }: { background?: PageHeaderBackground }) {
  const theme = useGlobalHeaderBackground();
  const paint = getPaint(background, theme);
  const key = JSON.stringify(paint);
  const [shown, setShown] = useState({ key, paint, below: undefined as typeof paint | undefined });
  if (shown.key !== key) setShown({ key, paint, below: shown.paint });
  const fill = <Background {...paint} position="absolute" inset />;
  return (
    <View
      className="pointer-events-none absolute inset-0 overflow-hidden"
      style={{ backgroundColor: theme.primaryColor }}
    >
      {shown.below && <Background {...shown.below} position="absolute" inset />}
      {/* The first page's colours stand at once: the animation loads when there is something to fade. */}
      {shown.below ? <FadingIn key={key}>{fill}</FadingIn> : fill}
    </View>
  );
}
