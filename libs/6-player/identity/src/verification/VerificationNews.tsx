import { useIsDesktopWeb } from '@varantis/sportsbook-shared';
import { Button } from '@varantis/ui/Button';
import { cx } from '@varantis/ui/styling';
import { Body, Heading } from '@varantis/ui/Typography';
import { useEffect, useRef, type ReactNode } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { KycIconCircle } from './KycIconCircle';
import { VerificationStep } from './VerificationStep';

/** On a lower phone a picture above a long footer would push away what there is to read. */
const LEAST_HEIGHT_FOR_PICTURE = 800;

interface VerificationNewsProps {
  icon?: string;
  title: string;
  text: string;
  /** Under the text. */
  children?: ReactNode;
  footer: ReactNode;
  /** There is less room above it, and none for a picture in a desktop's dialog. */
  hasLongFooter?: boolean;
}

/** A screen that tells the player where they stand and what they can do now. */
export function VerificationNews(props: VerificationNewsProps) {
  const { icon, title, text, children, footer, hasLongFooter = false } = props;
  const message = useRef<View>(null);
  // A desktop's dialog is lower than a phone, and its buttons scroll with the text: they must not start out of sight.
  const isDesktop = useIsDesktopWeb();
  const { height } = useWindowDimensions();
  const hasPicture = !hasLongFooter || (!isDesktop && height >= LEAST_HEIGHT_FOR_PICTURE);
  // Nothing here takes the focus by itself: a screen reader begins with the news, which may have come by push.
  useEffect(() => message.current?.focus(), []);
  return (
    <VerificationStep footer={footer}>
      <View
        ref={message}
        tabIndex={-1}
        className={cx('grow items-center justify-center outline-none', !isDesktop && !hasLongFooter && 'py-xl')}
      >
        {hasPicture && <KycIconCircle icon={icon} isSmall={hasLongFooter} />}
        <View className="w-full max-w-[360px] items-center gap-sm">
          <Heading size="2xl-bold" role="heading" aria-level={1} className="text-center">
            {title}
          </Heading>
          <Body size="lg" color="fg-moderate" className="text-center">
            {text}
          </Body>
          {children}
        </View>
      </View>
    </VerificationStep>
  );
}

/** What a verified player reads during a break from betting: no offer, and no way to a deposit. */
export const VerifiedOnBreak = ({ onDone }: { onDone: () => void }) => (
  <VerificationNews
    icon="icon_ui_checkmark"
    title="You're verified!"
    text="Your identity is confirmed."
    footer={<Button fluid size="lg" text="Done" onPress={onDone} />}
  />
);
