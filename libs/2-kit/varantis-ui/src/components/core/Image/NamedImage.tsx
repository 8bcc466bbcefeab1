/*
 * Draws one picture by name or address inside a View that carries its box, label and caller's
 * props. useImage works out source, size and colours; then a custom component is preferred, next a
 * built-in drawing, last the remote file. A failed load is kept in state and leads to the fallback
 * drawing or to an empty box.
 */
import { useState } from 'react';
import { View, type ViewProps } from 'react-native';
import { cx } from '../../../styling/cx';
import { getDrawing } from '../../../icons/getDrawing';
import { getCustomIcon } from './customIcons';
import { DrawnIcon } from './DrawnIcon';
import type { ImageProps } from './imageProps';
import { RemotePicture } from './RemotePicture';
import { useImage } from './useImage';

const getAccess = (label: string | undefined, hidden: boolean): ViewProps =>
  hidden
    ? { 'aria-hidden': true, importantForAccessibility: 'no-hide-descendants' }
    : { accessible: true, role: 'img', 'aria-label': label };

/** Draws one named picture: a component of its own, a built-in drawing, or the file of that name. */
export const NamedImage = (props: ImageProps) => {
  // Props that a View doesn't know are taken out here so that viewProps holds only what may be
  // passed on to it.
  const {
    name,
    exact,
    src,
    size,
    color,
    mode,
    decorative,
    alt,
    altText,
    role,
    options,
    lazy,
    elementTiming,
    showFallbackOnError,
    onLoad,
    onError,
    className,
    style,
    accessibilityLabel,
    'aria-label': ariaLabel,
    'aria-hidden': ariaHidden,
    ...viewProps
  } = props;
  const { _iconName, _image, _drawing, _size, _colorClass, _rawColor, _inkColor } = useImage(props);
  // Holds the address that failed, not a flag: when the name changes, _image.src differs and the
  // new file is tried without a reset.
  const [failedSource, setFailedSource] = useState<string>();

  const label = ariaLabel ?? accessibilityLabel ?? alt ?? altText;
  // A picture without a label is hidden even if nobody marked it decorative. An empty aria-label
  // counts as none and also stops the search through alt and altText.
  const isHidden = decorative === true || ariaHidden === true || String(ariaHidden) === 'true' || !label;
  const width = _size.width === 'auto' ? undefined : _size.width;
  const Custom = _iconName ? getCustomIcon(_iconName) : undefined;
  const fallback = failedSource === _image.src && showFallbackOnError ? getDrawing('icon_ui_image') : undefined;
  const drawing = fallback ?? _drawing;

  const draw = () => {
    if (Custom) return <Custom width={width} height={_size.height} {...(!!options && { options })} />;
    if (drawing) {
      return (
        <DrawnIcon
          drawing={drawing}
          color={drawing.kind === 'mark' ? _inkColor : _rawColor}
          width={width}
          height={_size.height}
        />
      );
    }
    // With neither name nor src the address would be just "/.svg" under the images directory, so
    // nothing is requested.
    if (failedSource === _image.src || (!src && !name)) return null;
    return (
      <RemotePicture
        image={_image}
        width={_size.width}
        height={_size.height}
        color={_rawColor}
        colorClass={_colorClass}
        alt={label}
        lazy={lazy}
        elementTiming={elementTiming}
        onLoad={onLoad}
        onError={() => {
          console.warn(
            `VUI: Error loading icon '${name ?? src}'.  Check spelling, and confirm src asset exists in expected location.`,
          );
          // The new state draws the picture again, now without RemotePicture.
          setFailedSource(_image.src);
          onError?.();
        }}
      />
    );
  };

  return (
    <View
      {...getAccess(label, isHidden)}
      {...viewProps}
      className={cx('vui__image shrink-0 items-center justify-center', className)}
      style={[{ width, height: _size.height }, style]}
    >
      {draw()}
    </View>
  );
};
