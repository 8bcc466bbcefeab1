/*
 * Supplies the opt-in buttons that a board's pages share, the gold-edged pill, and the payload for
 * a press on play. The opt-in buttons keep no state of their own: presses go out on the message
 * bus with the board's id, and the progress of the request comes back through the status prop. The
 * same mapping of that status feeds the loading button and decides whether the pill stands in its
 * place.
 */
import { GRADIENT_VERTICAL, VOG_HIGHLIGHT_FIVE } from '@varantis/casino-ui/brand';
import { LoadingButton, mapOptInStatus } from '@varantis/casino-ui/loadingButton';
import { messageBus } from '@varantis/core-data-stream';
import { Pressable } from '@varantis/ui/Pressable';
import { Body } from '@varantis/ui/Typography';
import { LinearGradient } from 'expo-linear-gradient';
import { View } from 'react-native';

import type { BoardDetails } from '../api/records';
import {
  UNIFIED_CTA_ANDROID_SIZE_STYLE,
  UNIFIED_CTA_GRADIENT_STYLE,
  UNIFIED_CTA_PILL_SHELL_STYLE,
  UNIFIED_CTA_PRESSABLE_WEB_STYLE,
} from '../shared/layout';
import type { OptInStatus } from '../shared/optInStatus';
import { optInClicked, optInDismissed } from '../topics';

interface PillProps {
  text: string;
  onPress: () => void;
  /**
   * Read out in place of the text, and equal to it when left out. The competition's play pill uses
   * it to add the board's name.
   */
  accessibilityLabel?: string;
  testID?: string;
}

/** The gold-edged button of a board's pages in the casino editions. */
export const LeaderboardOptInPillUnified = ({ text, onPress, accessibilityLabel = text, testID }: PillProps) => (
  <Pressable
    role="button"
    accessibilityLabel={accessibilityLabel}
    testID={testID}
    hitSlop={6}
    onPress={onPress}
    className="active:opacity-80"
    style={[UNIFIED_CTA_PILL_SHELL_STYLE, UNIFIED_CTA_ANDROID_SIZE_STYLE, UNIFIED_CTA_PRESSABLE_WEB_STYLE]}
  >
    <LinearGradient colors={VOG_HIGHLIGHT_FIVE} {...GRADIENT_VERTICAL} style={UNIFIED_CTA_GRADIENT_STYLE}>
      <Body size="lg-bold" color="fg-global-white">
        {text}
      </Body>
    </LinearGradient>
  </Pressable>
);

/**
 * Asks the mapped status and not the raw one, so that the pill gives way exactly when the loading
 * button would no longer be idle.
 */
const isUnifiedOptInIdle = (status: string | null): boolean => mapOptInStatus(status) === 'idle';

interface OptInProps {
  boardId: string;
  text: string;
  status: OptInStatus | null;
  testID: string;
}

interface OptInLoadingButtonProps extends OptInProps {
  size: 'sm' | 'lg';
  disableFillAnimation?: boolean;
}

/**
 * Size, testID and disableFillAnimation arrive through the rest, while boardId is taken out and
 * travels only in the two messages. A reset of the button is reported as a dismissal, so whoever
 * owns the status learns of it.
 */
export const OptInLoadingButton = ({ boardId, text, status, ...rest }: OptInLoadingButtonProps) => (
  <LoadingButton
    text={text}
    accessibilityLabel={text}
    status={mapOptInStatus(status)}
    fluid
    onPress={() => messageBus.emit(optInClicked, { boardId })}
    onReset={() => messageBus.emit(optInDismissed, { boardId })}
    {...rest}
  />
);

/** A pill, until it has something to show of the request. */
export const OptInPillOrProgress = (props: OptInProps) =>
  isUnifiedOptInIdle(props.status) ? (
    <LeaderboardOptInPillUnified
      text={props.text}
      testID={props.testID}
      onPress={() => messageBus.emit(optInClicked, { boardId: props.boardId })}
    />
  ) : (
    <View style={UNIFIED_CTA_ANDROID_SIZE_STYLE}>
      <OptInLoadingButton {...props} size="sm" disableFillAnimation />
    </View>
  );

/** Where a board's play button leads, as the machines are told. */
export const playPressOf = (cta: BoardDetails['cta'], boardName: string) => ({
  gameId: cta?.gameId ?? null,
  collectionId: cta?.gameCollectionId ?? null,
  boardName,
});

/**
 * The cta may be missing, or lack either id. playPressOf then puts null in place of undefined, so
 * the message has the same three keys each time.
 */
export interface CtaButtonProps {
  cta: BoardDetails['cta'];
  boardName: string;
}
