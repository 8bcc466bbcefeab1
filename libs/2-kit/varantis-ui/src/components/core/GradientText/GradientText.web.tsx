/*
 * Browser version of the gradient text, which needs no mask because the background is clipped to
 * the glyphs. The gradient style comes last in the style list, so it wins over the text's own. An
 * element child must pass its style on to its text.
 */
import { cloneElement, isValidElement } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { StyleProp, TextStyle } from 'react-native';
import { toWebTextStyle } from './gradientCoords';
import type { GradientTextProps } from './types';
import { useGradientText } from './useGradientText';

/** The gradient belongs on the text itself: a browser leaves positioned children out of a clipped background. */
export const GradientText = (props: GradientTextProps) => {
  const { children, style, testID, _classes, _webGradientStyle } = useGradientText(props)._props;
  return (
    <View className={_classes.wrapper()} testID={testID}>
      {isValidElement<{ style?: StyleProp<TextStyle> }>(children) ? (
        cloneElement(children, { style: [children.props.style, _webGradientStyle] })
      ) : (
        <Text style={[toWebTextStyle(StyleSheet.flatten(style)), _webGradientStyle]}>{children}</Text>
      )}
    </View>
  );
};
