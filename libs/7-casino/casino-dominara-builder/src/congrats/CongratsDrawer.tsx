/*
 * Shows the congratulations on a full track, worded by the store's variant and cap. The drawer
 * reads that store but does not write to it: closing and the main button send topics, and whoever
 * listens to them changes the state, which then brings the drawer down. It can therefore be shown
 * wherever something answers those topics.
 */
import { VectorAnimation } from '@varantis/casino-ui/animation';
import { messageBus } from '@varantis/core-data-stream';
import { useValue } from '@varantis/state';
import { GradientText } from '@varantis/ui/GradientText';
import { Icon } from '@varantis/ui/Icon';
import { Pressable } from '@varantis/ui/Pressable';
import { Body, Heading } from '@varantis/ui/Typography';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';

import { getConfettiParty } from '../animations/confetti';
import { getCelebrationFlags } from '../animations/flags';
import { congratsCloseRequestedTopic, congratsCtaTappedTopic } from '../data/topics';
import { CtaButton } from '../look/CtaButton';
import { GameDrawer } from '../look/GameDrawer';
import { VRDB_GRADIENT } from '../look/palette';
import { Skyline } from '../look/Skyline';
import { RcBoostCard } from '../page/RcBoostCard';
import { congrats$ } from './congratsMachine';
import { getCongratsContent } from './content';

/**
 * Serves the close button and the drawer's own dismissal. It ignores the value that onOpenChange
 * passes, and open stays true until drawerState changes.
 */
const close = () => messageBus.emit(congratsCloseRequestedTopic, {});

function Badge() {
  return (
    <View aria-hidden className="h-[104px] w-[104px] items-center justify-center">
      <View className="absolute inset-0 rounded-full border-2 border-[#F1DD80] bg-fg-global-black/60" />
      <Icon name="ui_trophy" size={60} color="#F1DD80" decorative />
    </View>
  );
}

/** The strings of flags stay, the confetti falls once. */
const CELEBRATIONS = { flags: getCelebrationFlags };

/**
 * The getters are called while rendering, so the flags and confetti are drawn when first needed
 * and not at import. The layer takes no touches, as it would otherwise catch presses meant for
 * what is beneath. The confetti is placed absolutely, so its height of 400 does not add to the 160
 * of the flags.
 */
function Celebration({ kind }: { kind: keyof typeof CELEBRATIONS }) {
  return (
    <View pointerEvents="none" aria-hidden className="absolute inset-x-0 top-0 items-center">
      <VectorAnimation source={CELEBRATIONS[kind]()} width={400} height={160} loop={false} />
      <View className="absolute top-0">
        <VectorAnimation source={getConfettiParty()} width={400} height={400} />
      </View>
    </View>
  );
}

/**
 * The celebration is mounted only while open, so its animations start anew at each opening. Header
 * and body lines are keyed by their text, so two equal lines in one list would clash.
 */
export function CongratsDrawer() {
  const open = useValue(() => congrats$.drawerState.get() === 'open');
  const variant = useValue(congrats$.variant);
  const capEnabled = useValue(congrats$.boostedRCCapEnabled);
  // For completedBoosted with the cap this gives the badge, two gold lines beside it and two body
  // lines. For completedCapped there is no badge, and the header is centred instead.
  const { showBadge, headerLines, heading, bodyLines, ctaText, celebration } = getCongratsContent(variant, capEnabled);
  return (
    <GameDrawer
      open={open}
      onOpenChange={close}
      accessibilityLabel="Congratulations"
      showHandle={false}
      className="bg-[#431019]"
    >
      <View>
        <LinearGradient {...VRDB_GRADIENT} style={StyleSheet.absoluteFill} />
        <Skyline height={150} />
        {open && <Celebration kind={celebration} />}
        <Pressable
          role="button"
          accessibilityLabel="Close congratulations"
          onPress={close}
          className="absolute top-xs right-xs z-10 h-11 w-11 items-center justify-center active:opacity-80"
        >
          <Icon name="icon_ui_close_circle" size="lg" color="fg-global-white" decorative />
        </Pressable>
        <View className="gap-lg px-md pt-xl pb-md">
          <View className={`items-center gap-md ${showBadge ? 'flex-row pr-xl' : 'pt-lg'}`}>
            {showBadge && <Badge />}
            <View className={showBadge ? 'flex-1' : 'items-center'}>
              {headerLines.map(({ text, fontSize, colors }) => (
                // A gradient's text takes the left side of a column.
                <View key={text}>
                  <GradientText
                    colors={colors}
                    style={{ fontFamily: 'OswaldSemiBold', fontSize, lineHeight: fontSize * 1.35 }}
                  >
                    {text}
                  </GradientText>
                </View>
              ))}
            </View>
          </View>
          <View className="items-center gap-xs">
            <Heading size="lg-bold" color="fg-global-white" className="text-center" accessibilityRole="header">
              {heading}
            </Heading>
            {bodyLines.map((line) => (
              <Body key={line} color="fg-global-white" className="text-center">
                {line}
              </Body>
            ))}
          </View>
          <RcBoostCard />
          <CtaButton text={ctaText} onPress={() => messageBus.emit(congratsCtaTappedTopic, {})} />
        </View>
      </View>
    </GameDrawer>
  );
}
