/*
 * Wraps the strip and its pagination in one labelled region that assistive technology announces as
 * a carousel. An optional skip link comes before the children, so that it is reached ahead of the
 * slides.
 */
import type { ReactNode } from 'react';
import { View, type Role, type StyleProp, type ViewStyle } from 'react-native';
import { SkipLink } from './SkipLink';

interface CarouselWrapperProps {
  id?: string;
  role?: Role;
  itemsDescription?: string;
  tabbable?: boolean;
  className?: string;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
  /** For the browser's own pages; the app has nothing to skip to. */
  skipLink?: { label: string; anchorTag: string };
  onFocus?: () => void;
  onBlur?: () => void;
  testID?: string;
}

export function CarouselWrapper(props: CarouselWrapperProps) {
  // Not tabbable means tabIndex -1, which keeps the wrapper itself out of the tab order. Give an
  // itemsDescription or an id, since the label is built from one of them.
  const { id, role, itemsDescription, tabbable = false, className, style, children, skipLink, testID } = props;
  const description = { 'aria-roledescription': 'carousel' };
  return (
    <View
      id={id}
      testID={testID}
      className={className}
      style={style}
      role={role}
      accessibilityLabel={itemsDescription ? `Carousel for ${itemsDescription}` : `Carousel ${id}`}
      {...description}
      tabIndex={tabbable ? 0 : -1}
      onFocus={props.onFocus}
      onBlur={props.onBlur}
    >
      {skipLink && <SkipLink {...skipLink} />}
      {children}
    </View>
  );
}
