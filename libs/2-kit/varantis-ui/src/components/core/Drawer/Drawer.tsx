/*
 * Draws the drawer and wires its parts to useDrawer, which owns the state, the stops and the
 * gesture. The parts report their laid-out heights through `drawer.measure`; the stops are worked
 * out from these heights and come back as the animated styles that place panel and backdrop.
 * Presses on the backdrop, the close control and the handle go back to useDrawer as well, so no
 * part moves the panel itself. With `open` given, the whole is put into a Layer; without it, it is
 * drawn where it stands.
 */
import { createContext, use, useRef, useState, type ReactNode } from 'react';
import { KeyboardAvoidingView, Platform, StyleSheet, View, type LayoutChangeEvent } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';
import { cx } from '../../../styling/cx';
import { ownLayer } from '../Gesture/ownLayer';
import { SheetScroll } from '../Gesture/SheetScroll';
import { DESKTOP_DIALOG } from '../Overlay/panelSize';
import { Layer } from '../Layer/Layer';
import { SheetFoot } from '../Layer/SheetFoot';
import { DrawerBackdrop } from './DrawerBackdrop';
import { DrawerFooter } from './DrawerFooter';
import { DrawerHandle } from './DrawerHandle';
import { DrawerHeader } from './DrawerHeader';
import { DrawerOwnScroll } from './DrawerOwnScroll';
import { drawerStyles } from './drawerStyles';
import { DrawerTitleRow } from './DrawerTitleRow';
import type { DrawerProps } from './types';
import { useDrawer } from './useDrawer';

const heightOf = (event: LayoutChangeEvent) => event.nativeEvent.layout.height;

/** Ends above the keyboard, so that the stops count from its top edge. A browser shrinks the page by itself. */
function AboveKeyboard({ enabled, children }: { enabled: boolean; children: ReactNode }) {
  // onLayout tells a position within the parent only, so the view itself is asked for its place in
  // the window.
  const place = useRef<View>(null);
  // A drawer inside a page begins below the page's header, which the avoiding view does not know.
  const [top, setTop] = useState(0);
  // The offset makes up for what lies above this view. Say it begins 80 below the window's top and
  // is 720 high, and the keyboard's top edge is at 500: the padding is 720 - (500 - 80) = 300,
  // just what the keyboard covers. Without the offset it would be 220. The box-none views let
  // presses through to the page behind.
  return (
    <View
      ref={place}
      style={StyleSheet.absoluteFill}
      pointerEvents="box-none"
      onLayout={() => place.current?.measureInWindow((_x, y) => setTop(y))}
    >
      <KeyboardAvoidingView
        behavior="padding"
        enabled={enabled}
        keyboardVerticalOffset={top}
        style={frame.fill}
        pointerEvents="box-none"
      >
        {children}
      </KeyboardAvoidingView>
    </View>
  );
}

/**
 * Outside a drawer there is no limit, so content that asks for its space finds no reason to leave
 * anything out.
 */
const DrawerSpace = createContext(Infinity);

/** The height that a drawer's content can have before it scrolls, for content that rather leaves something out. */
export const useDrawerSpace = () => use(DrawerSpace);

/**
 * With `open` it is a sheet above every screen; without it, a panel in its place that rests at its
 * "closed" strip and leaves the rest of the screen to the player.
 */
export function Drawer(props: DrawerProps) {
  const drawer = useDrawer(props);
  const { isControlled, floats } = drawer;
  const foot = use(SheetFoot);
  // These defaults hold only for props left undefined: `disableBgClicks={false}` keeps the
  // backdrop closing a drawer even with stayOpen, as far as presses on it go.
  const {
    showBackdrop = isControlled,
    closeOnBackdropPress = true,
    disableBgClicks = props.stayOpen ?? false,
    showHandle = !floats,
  } = props;
  // This has to come after the hooks. The hidden drawer keeps running useDrawer, which is what
  // makes it visible again once `open` turns true.
  if (!drawer.visible) return null;

  const styles = drawerStyles({ rounded: props.rounded, topBorder: props.topBorder, floats });
  const hasHeader = Boolean(props.header || props.title || props.showClose);
  // True at "sheet" and at mid points too. It turns false as soon as "closed" is taken, not on
  // arrival, so the backdrop lets presses through while it is still fading.
  const isShown = drawer.state !== 'closed';

  // The frame is measured inside the keyboard's padding: of 800 points with 300 covered, the stops
  // count from 500. The backdrop comes before the panel, so the panel lies on top. Content that
  // scrolls by itself fills the panel when openValue is given or the drawer stands at a stop other
  // than "open" and "closed"; otherwise its own height decides the open stop.
  const stage = (
    <AboveKeyboard enabled={isShown}>
      <View style={frame.fill} pointerEvents="box-none" onLayout={(event) => drawer.measure('frame', heightOf(event))}>
        {showBackdrop ? (
          <Animated.View
            style={[StyleSheet.absoluteFill, ownLayer.fading, drawer.backdropStyle]}
            pointerEvents={isShown ? 'auto' : 'none'}
          >
            <DrawerBackdrop onPress={closeOnBackdropPress && !disableBgClicks ? drawer.handleClose : undefined} />
          </Animated.View>
        ) : null}
        <GestureDetector gesture={drawer.gesture}>
          <Animated.View style={[frame.panel, floats && frame.dialog, ownLayer.moving, drawer.panelStyle]}>
            <View
              className={cx(styles.panel(), props.className)}
              id={props.id}
              testID={props.testID}
              role={isControlled ? 'dialog' : undefined}
              aria-modal={isControlled || undefined}
              accessibilityViewIsModal={isControlled}
              accessibilityLabel={props.accessibilityLabel ?? props.title}
              tabIndex={isControlled && Platform.OS === 'web' ? -1 : undefined}
            >
              <Animated.View style={drawer.safeTopStyle} />
              {showHandle ? (
                <View onLayout={(event) => drawer.measure('handle', heightOf(event))}>
                  <DrawerHandle onCycle={props.disableTap ? undefined : drawer.cycle} onNavigate={drawer.step} />
                </View>
              ) : null}
              {hasHeader ? (
                <View onLayout={(event) => drawer.measure('header', heightOf(event))}>
                  <DrawerHeader showDivider={props.headerDivider}>
                    <DrawerTitleRow title={props.title} showClose={props.showClose} onClose={drawer.handleClose} />
                    {props.header}
                  </DrawerHeader>
                </View>
              ) : null}
              {props.scrollable === false ? (
                <DrawerOwnScroll
                  fills={Boolean(props.openValue) || (isShown && drawer.state !== 'open')}
                  maxHeight={drawer.contentSpace}
                  onHeight={(height) => drawer.measure('content', height)}
                >
                  <DrawerSpace value={drawer.contentSpace}>{props.children}</DrawerSpace>
                </DrawerOwnScroll>
              ) : (
                <SheetScroll content={drawer.content} onContentHeight={(height) => drawer.measure('content', height)}>
                  <DrawerSpace value={drawer.contentSpace}>{props.children}</DrawerSpace>
                </SheetScroll>
              )}
              <View
                style={[frame.footer, { paddingBottom: drawer.insets.bottom }]}
                onLayout={(event) => drawer.measure('footer', heightOf(event))}
              >
                <DrawerFooter showDivider={props.footerDivider}>{props.footer}</DrawerFooter>
                {isControlled && !floats ? foot : null}
              </View>
            </View>
          </Animated.View>
        </GestureDetector>
      </View>
    </AboveKeyboard>
  );

  if (!isControlled) return stage;
  // The owner's onSystemBack comes first, even with stayOpen. Without it, stayOpen leaves the
  // request unanswered.
  const answerBack = props.onSystemBack ?? (props.stayOpen ? undefined : drawer.handleClose);
  // The Layer turns inactive as soon as the owner sets `open` to false, but stays mounted until
  // the drawer has left, so that the way out can be seen.
  return (
    <Layer active={props.open === true} onRequestClose={answerBack}>
      {stage}
    </Layer>
  );
}

/**
 * `dialog` follows `panel` in the style list and so replaces its maximum width of 640. The
 * footer's automatic margin takes up the spare height and holds it at the panel's lower edge.
 */
const frame = StyleSheet.create({
  panel: { position: 'absolute', top: 0, left: 0, right: 0, width: '100%', maxWidth: 640, marginHorizontal: 'auto' },
  dialog: { maxWidth: DESKTOP_DIALOG },
  footer: { marginTop: 'auto' },
  fill: { flex: 1 },
});
