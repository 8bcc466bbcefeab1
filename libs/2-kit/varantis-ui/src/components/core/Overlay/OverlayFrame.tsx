/*
 * Puts together an opened overlay: a backdrop and a panel in a Layer, as a modal, a half-sheet or
 * a full sheet. Type and window decide first whether the panel floats or slides; motion, swipe,
 * size and styles follow from that. The close button, the backdrop, the swipe and, outside a step,
 * the system's back end in the same dismissal, which reports to the caller, whose `open` drives
 * the motion. The parts inside read the context value built here, so a new setting for them has to
 * be added to it.
 */
import { use, useId } from 'react';
import { KeyboardAvoidingView, Platform, StyleSheet, useWindowDimensions, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';
import { NewButtons } from '../Button/NewButtons';
import { useWindowInsets } from '../Layer/useInsets';
import { ownLayer } from '../Gesture/ownLayer';
import { SheetScroll } from '../Gesture/SheetScroll';
import { useSheetContent } from '../Gesture/useSheetContent';
import { Layer } from '../Layer/Layer';
import { SheetFoot } from '../Layer/SheetFoot';
import { useDismissal } from '../Layer/useDismissal';
import { useIsDesktopPage } from '../Layer/useIsDesktopPage';
import { Pressable } from '../Pressable/Pressable';
import { StatusBar } from '../StatusBar/StatusBar';
import { computeIds } from './computeIds';
import { OVERLAY_LAYOUT } from './constants';
import { OverlayBody } from './OverlayBody';
import { OverlayContext } from './OverlayContext';
import { OverlayCtas } from './OverlayCtas';
import { OverlayDisclaimer } from './OverlayDisclaimer';
import { OverlayHeader } from './OverlayHeader';
import { OverlayList } from './OverlayList';
import { OverlayNavBar } from './OverlayNavBar';
import { overlayStyles } from './overlayStyles';
import { OverlayTitle } from './OverlayTitle';
import { panelSize, WIDEST_SHEET } from './panelSize';
import type { OverlayProps } from './types';
import { useOverlayMotion } from './useOverlayMotion';
import { useSwipeDown } from './useSwipeDown';

const EDGE = 24;

export function OverlayFrame(props: OverlayProps) {
  const { open, type = 'modal', content = {}, children, showClose = true, stayOpen = false, ctaInline = true } = props;
  const window = useWindowDimensions();
  const insets = useWindowInsets();
  const isDesktop = useIsDesktopPage();
  const floats = isDesktop && type !== 'modal';
  const sheetFoot = use(SheetFoot);
  // Only a sheet at the bottom edge carries the foot from the context; modals and floating sheets
  // go without.
  const foot = type === 'modal' || floats ? null : sheetFoot;
  const generatedId = useId();
  // In the middle of a window there is no edge to come from.
  const slides = type === 'half-sheet' && !floats;
  const motion = useOverlayMotion(open, type === 'half-sheet' && !slides ? 'modal' : type, window.height);
  const sheetContent = useSheetContent();
  const dismiss = useDismissal({
    open,
    report: () => (props.onOpenChange ? props.onOpenChange(false) : props.onDismissHandler?.()),
    onKept: motion.comeBack,
  });
  // Works on the motion's own panel offset and backdrop opacity, so finger and animation share the
  // same values. It is off for a floating sheet, once `open` is false, and when the overlay must
  // stay open.
  const swipe = useSwipeDown({
    enabled: slides && open && !stayOpen,
    panelOffset: motion.panelOffset,
    backdropOpacity: motion.backdropOpacity,
    content: sheetContent,
    windowHeight: window.height,
    hasOwnScroll: props.scrollable === false,
    // The motion is told of the sweep first, as the dismissal may lead the caller to change
    // `open`.
    onSweptOut: () => {
      motion.markSweptOut();
      dismiss();
    },
  });

  // Goes by the motion and not by `open`, since the panel has to stay drawn while it moves out.
  // The hooks must stay above this return, as React needs the same ones in each render.
  if (!motion.visible) return null;

  const styles = overlayStyles({
    type,
    floats,
    ctaInline,
    fillsPanel: props.scrollable === false || type === 'sheet',
    textAlign: props.textAlign ?? (type === 'modal' ? 'center' : 'left'),
  });
  // The generated base only serves the title's id, which aria-labelledby points to; test
  // identifiers are not made from it.
  const computedIds = computeIds(props.id ?? props.dataQa ?? generatedId, props.dataQa, content.ids);
  const isTitled = Boolean(content.title || props.navTitle);
  // The first title that is a string: an element cannot serve as a label, so a navTitle in plain
  // text steps in for it.
  const titleText = [content.title, props.navTitle].find((title) => typeof title === 'string');
  // With stayOpen neither the backdrop nor the system's back dismisses; the latter still runs
  // onBack when showBack is set.
  const closeFromOutside = stayOpen ? undefined : dismiss;
  // Exactly 1 means that the backdrop has fully faded in: a press at 0.9 is dropped, not kept for
  // later.
  const closeOnceUp = () => {
    if (motion.backdropOpacity.get() === 1) closeFromOutside?.();
  };
  const hasCtas = Boolean(content.primaryCta || content.secondaryCta);
  const reachesBottom = type !== 'modal';
  // With buttons and a bottom inset of 34 this gives max(34, 20) = 34, with
  // repositionBottomOnMobile max(58, 20) = 58, and with no inset 20. Without buttons the least is
  // 24.
  const bottomPadding = reachesBottom
    ? Math.max(
        insets.bottom + (props.repositionBottomOnMobile ? EDGE : 0),
        hasCtas ? OVERLAY_LAYOUT.ctaStickyBottomPadding : EDGE,
      )
    : EDGE;

  // It comes up with each opening: whatever stands in it is new then.
  const Part = props.mustBeRead ? NewButtons : View;
  // The outer box carries size and motion, the inner one look, padding and role. In a browser a
  // titled panel is named by its title element, elsewhere by text, and tabIndex -1 lets code focus
  // it without making it a tab stop. Above a foot only the inset is kept as bottom padding.
  const panel = (
    <Animated.View style={[panelSize(type, props, window, floats), ownLayer.moving, motion.panelStyle]}>
      <Part
        // A sheet shorter than its least height still has to fill the animated box around it.
        className={styles.panel()}
        style={[
          frame.panel,
          {
            paddingTop: type === 'sheet' ? insets.top + 16 : EDGE - 4,
            paddingBottom: foot ? insets.bottom : bottomPadding,
            gap: OVERLAY_LAYOUT.contentGap,
          },
        ]}
        role="dialog"
        aria-modal
        accessibilityViewIsModal
        aria-labelledby={Platform.OS === 'web' && isTitled ? computedIds.titleId.id : undefined}
        accessibilityLabel={
          props.accessibilityLabel ??
          (Platform.OS === 'web' && isTitled ? undefined : (titleText as string | undefined))
        }
        tabIndex={Platform.OS === 'web' ? -1 : undefined}
        id={props.id}
        testID={props.dataQa}
      >
        <OverlayNavBar />
        <SheetScroll
          content={sheetContent}
          scrollable={props.scrollable}
          contentContainerStyle={[
            {
              flexGrow: 1,
              paddingHorizontal: reachesBottom ? 16 : EDGE,
              gap: OVERLAY_LAYOUT.contentGap,
              paddingTop: props.navTitle ? 8 : 0,
            },
            type === 'sheet' && props.scrollable !== false && frame.column,
          ]}
        >
          <OverlayHeader />
          <OverlayTitle />
          <OverlayBody>{children}</OverlayBody>
          <OverlayList />
          <OverlayDisclaimer />
        </SheetScroll>
        <OverlayCtas />
        {content.belowCtas ? <View className={styles.belowCtas()}>{content.belowCtas}</View> : null}
        {/* The buttons above it take up the room of a short content themselves. */}
        {foot && <View style={!hasCtas && frame.foot}>{foot}</View>}
      </Part>
    </Animated.View>
  );

  // `active` ends with `open`, while the layer stays mounted until the motion is done. The
  // box-none wrappers let presses beside the panel through to the backdrop behind them. A
  // half-sheet keeps its GestureDetector even when it floats: if the wrapper came and went as the
  // window is resized, React would mount the panel anew and its content would lose its state.
  return (
    <Layer
      active={open}
      zIndex={props.zIndex ?? OVERLAY_LAYOUT.defaultZIndex}
      // Inside a step, the system's back does what the overlay's own does.
      onRequestClose={
        (props.showBack && props.onBack) || (props.mustBeRead && closeFromOutside ? closeOnceUp : closeFromOutside)
      }
    >
      {type === 'sheet' && <StatusBar />}
      <OverlayContext.Provider
        value={{
          content,
          showClose,
          stayOpen,
          mustBeRead: props.mustBeRead,
          ctaInline,
          showBack: props.showBack,
          onBack: props.onBack,
          showNavBar: props.showNavBar,
          navTitle: props.navTitle,
          navTitleSize: props.navTitleSize,
          headerDivider: props.headerDivider,
          ctaFooterBgColor: props.ctaFooterBgColor,
          handleClose: dismiss,
          _computedIds: computedIds,
          _classes: {
            container: styles.container(),
            backdrop: styles.backdrop(),
            panel: styles.panel(),
            text: styles.text(),
            titleGroup: styles.titleGroup(),
            header: styles.header(),
            body: styles.body(),
            list: styles.list(),
            listItem: styles.listItem(),
            listItemNumber: styles.listItemNumber(),
            divider: styles.divider(),
            ctaContainer: styles.ctaContainer(),
            belowCtas: styles.belowCtas(),
          },
        }}
      >
        <Animated.View style={[StyleSheet.absoluteFill, ownLayer.fading, motion.backdropStyle]}>
          <Part style={StyleSheet.absoluteFill}>
            <Pressable
              className={styles.backdrop()}
              testID={props.dataQa ? `${props.dataQa}-backdrop` : undefined}
              // The close control and the system's back serve those who do not see the backdrop.
              accessible={false}
              tabIndex={-1}
              importantForAccessibility="no"
              // The second tap of a double tap on what opens it lands here, and nobody means to close it by that.
              onPress={props.canInteractWithBackground === false ? undefined : closeOnceUp}
            />
          </Part>
        </Animated.View>
        <KeyboardAvoidingView
          behavior="padding"
          enabled={Platform.OS !== 'web'}
          style={frame.fill}
          pointerEvents="box-none"
        >
          <View className={styles.container()} pointerEvents="box-none">
            {type === 'half-sheet' ? <GestureDetector gesture={swipe}>{panel}</GestureDetector> : panel}
          </View>
        </KeyboardAvoidingView>
      </OverlayContext.Provider>
    </Layer>
  );
}

/**
 * `column` holds a full sheet's content to 640 points in a wide window; the auto margin of `foot`
 * pushes it to the bottom when no buttons do so.
 */
const frame = StyleSheet.create({
  fill: { flex: 1 },
  column: { width: '100%', maxWidth: WIDEST_SHEET, alignSelf: 'center' },
  panel: { flexShrink: 1, flexGrow: 1 },
  foot: { marginTop: 'auto' },
});
