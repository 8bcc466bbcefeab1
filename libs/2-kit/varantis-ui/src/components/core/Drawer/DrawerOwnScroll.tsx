import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

interface DrawerOwnScrollProps {
  children: ReactNode;
  /** The drawer's height does not depend on the content, which then gets all of it. */
  fills: boolean;
  maxHeight: number;
  onHeight: (height: number) => void;
}

/**
 * Content that scrolls by itself. It is measured out of the flow: the panel's height comes from this
 * measure, so inside the flow the content would only ever be as high as the panel already is.
 */
export function DrawerOwnScroll({ children, fills, maxHeight, onHeight }: DrawerOwnScrollProps) {
  // An embedded page or a virtual list has no height of its own and takes what it is given.
  const [isShapeless, setIsShapeless] = useState(false);
  const measured = [styles.measured, isShapeless ? { height: maxHeight } : { maxHeight }];
  return (
    <View style={styles.space}>
      <View
        style={fills ? StyleSheet.absoluteFill : measured}
        onLayout={({ nativeEvent: { layout } }) => {
          if (fills) return;
          if (layout.height === 0 && layout.width > 0 && children) setIsShapeless(true);
          onHeight(layout.height);
        }}
      >
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  space: { flex: 1, overflow: 'hidden' },
  measured: { position: 'absolute', top: 0, left: 0, right: 0 },
});
