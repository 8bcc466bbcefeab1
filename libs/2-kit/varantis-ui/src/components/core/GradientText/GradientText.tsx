/*
 * Native version of the gradient text, built from a mask, a gradient and a hidden copy of the
 * content. The children are rendered twice, so both copies must measure alike or the glyphs would
 * be cut off.
 */
import MaskedView from '@react-native-masked-view/masked-view';
import { LinearGradient } from 'expo-linear-gradient';
import { isValidElement } from 'react';
import { Text, View } from 'react-native';
import type { GradientTextProps } from './types';
import { useGradientText } from './useGradientText';

/** A text whose glyphs show a gradient: the text masks it, and an invisible copy gives it its size. */
export const GradientText = (props: GradientTextProps) => {
  const { colors, children, style, testID, _classes, _nativeCoords } = useGradientText(props)._props;
  // An element brings its own style; a plain text gets the style prop, in the mask and in the
  // copy.
  const isElement = isValidElement(children);
  // The gradient needs two stops: ['#B8862B'] gives that colour twice, and an empty list gives
  // transparent twice.
  const [first = 'transparent', second = first, ...others] = colors;
  return (
    <View className={_classes.wrapper()} testID={testID}>
      <MaskedView
        maskElement={
          isElement ? (
            children
          ) : (
            <Text style={style} allowFontScaling={false}>
              {children}
            </Text>
          )
        }
      >
        <LinearGradient colors={[first, second, ...others]} start={_nativeCoords.start} end={_nativeCoords.end}>
          {isElement ? (
            <View style={{ opacity: 0 }}>{children}</View>
          ) : (
            <Text style={[style, { opacity: 0 }]} allowFontScaling={false}>
              {children}
            </Text>
          )}
        </LinearGradient>
      </MaskedView>
    </View>
  );
};
