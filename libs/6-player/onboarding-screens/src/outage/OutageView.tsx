/*
 * Lays out the outage page once its words are known: title, operator's texts, buttons and a footer
 * with the helpline. It keeps no state and asks for nothing itself. `OutageScreen` hands it a
 * completed config and the progress of the watch, and every press goes back through a callback.
 * What the config leaves empty is left out, not replaced, except for the body line, which has
 * words of its own.
 */
import { getOutagePictures } from '@varantis/branded';
import { supportConfig } from '@varantis/core-buildtime-config';
import { Button } from '@varantis/ui/Button';
import { Link } from '@varantis/ui/Link';
import { Body, Heading } from '@varantis/ui/Typography';
import { Image, View } from 'react-native';
import type { OutageConfig, OutageKind } from './outageConfig';
import { OutageFrame } from './OutageFrame';
import { renderMessage } from './OutageMessage';
import { OutageTitle } from './OutageTitle';
import type { OutageStyle } from './splashOutageConfig';

interface OutageViewProps {
  kind: OutageKind;
  config: OutageConfig;
  style: OutageStyle;
  isLooking: boolean;
  /**
   * Changes only the built-in body line; a `customBodyMessage` hides the difference.
   */
  isStillDown: boolean;
  onLook: () => void;
  /**
   * Without it there is no button for choosing another state.
   */
  onOtherState?: () => void;
  onSupport: () => void;
  /**
   * Gets the number as it is displayed, for customer service and helpline alike; the caller turns
   * it into an address that can be dialled.
   */
  onCall: (number: string) => void;
}

export function OutageView({
  kind,
  config,
  style,
  isLooking,
  isStillDown,
  onLook,
  onOtherState,
  onSupport,
  onCall,
}: OutageViewProps) {
  // `message` may rightly be missing here: `completeOutageConfig` fills it in only when the custom
  // header and body are empty too. `renderMessage` is therefore called only when there is a
  // message.
  const { customHeaderMessage, customBodyMessage, displayCsPhoneNumber, displayCsSection, gamblersHotline } = config;
  // The document only decides whether this number is shown; the number itself comes from the
  // build's support settings.
  const { phoneNumber } = supportConfig;
  return (
    <OutageFrame style={style}>
      <OutageTitle kind={kind} style={style} />
      {customHeaderMessage ? (
        <Heading size="xl-bold" color={style.bodyTextColor} className="mb-md text-center">
          {customHeaderMessage}
        </Heading>
      ) : null}
      {config.message ? renderMessage(config, style, onSupport) : null}
      <Body size="lg" color={style.bodyTextColor} className="text-center" accessibilityLiveRegion="polite">
        {customBodyMessage ||
          (isStillDown ? 'Not yet. We’ll keep looking for you.' : 'We’ll let you back in as soon as we’re up.')}
      </Body>
      <View className="mt-lg w-full max-w-xs gap-xs">
        <Button type="secondary" fluid text="Check again" loading={isLooking} onPress={onLook} />
        {onOtherState && <Button type="minimal" fluid text="Choose another state" onPress={onOtherState} />}
        {displayCsSection && <Button type="minimal" fluid text="Contact support" onPress={onSupport} />}
        {displayCsPhoneNumber && (
          <Button type="minimal" fluid text={`Call support: ${phoneNumber}`} onPress={() => onCall(phoneNumber)} />
        )}
      </View>
      <OutageFooter
        hotline={gamblersHotline}
        color={style.disclaimerTextColor}
        onCall={() => onCall(gamblersHotline)}
      />
    </OutageFrame>
  );
}

/**
 * Badge and helpline appear independently: a brand without a badge still shows the number, and an
 * empty `hotline` removes both the question and the link. Being a `const` below its user is fine,
 * since `OutageView` reads it only when it renders, after the module has loaded.
 */
const OutageFooter = ({ hotline, color, onCall }: { hotline: string; color: string; onCall: () => void }) => {
  const badge = getOutagePictures()?.badge;
  return (
    <View className="mt-auto flex-row items-center gap-sm pt-xl">
      {badge && (
        <Image
          source={badge}
          accessible
          accessibilityRole="image"
          accessibilityLabel="21 and over"
          style={{ width: 40, height: 40 }}
        />
      )}
      {hotline ? (
        <View className="shrink">
          <Body size="sm" color={color}>
            Gambling problem?
          </Body>
          <Link
            size="sm-bold"
            color={color}
            onPress={onCall}
            hitSlop={8}
            className="min-h-0 py-2xs"
            textClassName="underline"
          >{`Call ${hotline}`}</Link>
        </View>
      ) : null}
    </View>
  );
};
