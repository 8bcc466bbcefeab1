/*
 * Wraps a value in a tiny, nearly transparent view that UI automation finds by markerId and whose
 * text it reads.
 */
import type { ReactNode } from 'react';
import { Text, View, type TextStyle, type ViewStyle } from 'react-native';

/**
 * Absolute, so it moves nothing on the page. The opacity stays above zero because a fully
 * transparent view can drop out of the accessibility tree.
 */
const QA_MARKER_VIEW_STYLE: ViewStyle = {
  position: 'absolute',
  left: 0,
  top: 0,
  width: 16,
  height: 16,
  opacity: 0.01,
  overflow: 'visible',
};
const QA_MARKER_TEXT_STYLE: TextStyle = { fontSize: 1, lineHeight: 1 };

/** A value for UI automation, which reads the accessibility tree: nobody sees or touches it. */
export const QaMarkerShell = ({ markerId, children }: { markerId: string; children: ReactNode }) => (
  <View
    accessible
    testID={markerId}
    accessibilityLabel={markerId}
    importantForAccessibility="yes"
    collapsable={false}
    pointerEvents="none"
    style={QA_MARKER_VIEW_STYLE}
  >
    <Text importantForAccessibility="yes" style={QA_MARKER_TEXT_STYLE}>
      {children}
    </Text>
  </View>
);
