import { memo } from 'react';
import { Platform, Text } from 'react-native';
import { type TypographyProps, useTypography } from './useTypography';

export const Typography = memo((props: TypographyProps) => {
  const { _props } = useTypography(props);
  const { children, _classes, _customColorStyle, className, tag, variant, size, color, style, ...rest } = _props;
  // A page's title says that it is one. Any other heading would become one too in a browser, which begins at level 1.
  const isHeading = rest.role === 'heading' || rest.accessibilityRole === 'header';
  return (
    <Text
      className={_classes}
      style={_customColorStyle ? [_customColorStyle, style] : style}
      allowFontScaling={false}
      {...(isHeading && { 'aria-level': 2 })}
      // On Android the role alone says nothing when the text appears.
      {...(Platform.OS === 'android' && rest.role === 'alert' && { accessibilityLiveRegion: 'assertive' as const })}
      {...rest}
    >
      {children}
    </Text>
  );
});
Typography.displayName = 'Typography';

export const Body = memo((props: TypographyProps) => <Typography variant="body" {...props} />);
Body.displayName = 'Body';

export const Heading = memo((props: TypographyProps) => <Typography variant="heading" {...props} />);
Heading.displayName = 'Heading';

export const Display = memo((props: TypographyProps) => <Typography variant="display" {...props} />);
Display.displayName = 'Display';
