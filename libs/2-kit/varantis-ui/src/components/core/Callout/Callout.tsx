/*
 * Puts the callout together from arrow, header, content and actions. useCallout resolves the props
 * once, and every part but the arrow gets that same object and decides for itself whether to draw.
 * The inline form places the actions inside the content, the other form below it.
 */
import { memo } from 'react';
import { Image, View } from 'react-native';
import { Loading } from '../Loading/Loading';
import { Body } from '../Typography/Typography';
import { CalloutArrow } from './CalloutArrow';
import { CalloutCTA } from './CalloutCTA';
import { CalloutHeader } from './CalloutHeader';
import type { CalloutProps } from './types';
import { type ResolvedCalloutProps, useCallout } from './useCallout';

/**
 * Draws the spinner only when there is no title, since CalloutHeader has it beside the title
 * otherwise. A given descriptionColor is also added as a class, so that it stands against the
 * status's text class.
 */
function CalloutContent({ _props }: { _props: ResolvedCalloutProps }) {
  const { showTitle, showDescription, description, image, inline, _isBusy, _classes, _descColor } = _props;
  const { descriptionColor } = _props;
  // Inline goes on even with nothing to show here, because its actions and dismiss control are
  // drawn inside this part.
  if (!showDescription && !_isBusy && !image && !inline) return null;
  return (
    <View className={_classes.contentWrapper()}>
      {_isBusy && !showTitle && <Loading variant="subtle" size="sm" />}
      {image && (
        <Image
          source={{ uri: image }}
          className={_classes.image()}
          style={{ width: '100%', aspectRatio: 2 }}
          resizeMode="contain"
          alt=""
        />
      )}
      {showDescription && (
        <Body
          size="sm"
          color={_descColor}
          className={_classes.descriptionText({
            className: [!inline && 'mt-2xs', descriptionColor && `text-${descriptionColor}`],
          })}
        >
          {description}
        </Body>
      )}
      {inline && <CalloutCTA _props={_props} />}
    </View>
  );
}

/** The inline notice: status colour, title, text, up to two actions and a dismiss control. */
export const Callout = memo(function Callout(props: CalloutProps) {
  const { _props } = useCallout(props);
  const { id, testID, className, inline, withArrow, arrowPosition, keepAlive, _show, _classes, _containerStyle } =
    _props;
  // With keepAlive a hidden callout stays mounted and keeps its place, and aria-hidden below takes
  // it away from screen readers.
  if (!_show && !keepAlive) return null;
  return (
    <View
      id={id}
      testID={testID}
      className={_classes.container({ className })}
      style={_containerStyle}
      aria-hidden={_show ? undefined : true}
      {...(_props.announce && { role: 'alert', accessibilityLiveRegion: 'assertive' })}
    >
      {withArrow && <CalloutArrow position={arrowPosition} />}
      <CalloutHeader _props={_props} />
      <CalloutContent _props={_props} />
      {!inline && (
        <View>
          <CalloutCTA _props={_props} />
        </View>
      )}
    </View>
  );
});
