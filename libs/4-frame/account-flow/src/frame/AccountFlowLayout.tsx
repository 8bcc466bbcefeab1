import {
  FLOW_SCREEN_CONTENT_CLASS,
  FLOW_SCREEN_FOOTER_CLASS,
  FLOW_SCREEN_SHELL_CLASS,
  ModalContentHeader,
  useModalShellScreen,
} from '@varantis/modal-shell';
import { useIsDesktopWeb } from '@varantis/sportsbook-shared';
import { cx } from '@varantis/ui/styling';
import { Body, Heading } from '@varantis/ui/Typography';
import { useEffect, useRef, useState, type ReactNode } from 'react';
import { KeyboardAvoidingView, ScrollView, View } from 'react-native';
import type { FlowNotification } from '../notices/types';
import { FlowNotice } from './FlowNotice';
import { useInsets } from '@varantis/ui/Layer';
import { useSystemBack } from './useSystemBack';

export interface AccountFlowLayoutProps {
  /** Without it the frame around the step draws the header. */
  headerTitle?: string;
  title?: string;
  subtitle?: string;
  /** Without the button the phone's own back still calls `onBack`: a finished step leads nowhere. */
  showBackButton?: boolean;
  onBack?: () => void;
  onClose?: () => void;
  notification?: FlowNotification | null;
  onDismissNotification?: () => void;
  /** The one thing to do. It stays in view above the keyboard where that leaves space for the form. */
  cta?: ReactNode;
  footer?: ReactNode;
  children?: ReactNode;
}

/** With less space, as above the keyboard of a small phone, header and buttons would leave none for the form. */
const LEAST_HEIGHT_FOR_FIXED_BUTTONS = 480;

/** The frame of one step of a flow. */
export function AccountFlowLayout(props: AccountFlowLayoutProps) {
  const { headerTitle, title, subtitle, showBackButton = false, onBack, onClose, notification, cta, footer } = props;
  useModalShellScreen({ size: 'flow', transparentContent: true });
  useSystemBack(showBackButton ? undefined : onBack);
  const { top, bottom } = useInsets();
  const scroll = useRef<ScrollView>(null);
  const [isLow, setIsLow] = useState(false);
  // A desktop has no keyboard to stay above and no thumb to be near: there the buttons follow the fields.
  const isDesktop = useIsDesktopWeb();
  const buttonsScroll = isLow || isDesktop;

  // The notice stands above the form, which may be scrolled away from its beginning.
  useEffect(() => {
    if (notification) scroll.current?.scrollTo({ y: 0, animated: true });
  }, [notification]);

  const buttons =
    cta || footer ? (
      <View className={`${FLOW_SCREEN_FOOTER_CLASS} max-w-[560px] self-center px-lg`}>
        {cta}
        {footer}
      </View>
    ) : null;

  return (
    <KeyboardAvoidingView behavior="padding" className="flex-1 bg-bg-default">
      <View
        className={FLOW_SCREEN_SHELL_CLASS}
        onLayout={({ nativeEvent }) => setIsLow(nativeEvent.layout.height < LEAST_HEIGHT_FOR_FIXED_BUTTONS)}
        style={{
          ...(top > 0 && headerTitle !== undefined && { paddingTop: top }),
          ...(bottom > 0 && { paddingBottom: Math.max(bottom, 16) }),
        }}
      >
        {headerTitle === undefined ? null : (
          <ModalContentHeader title={headerTitle} showBackButton={showBackButton} onBack={onBack} onClose={onClose} />
        )}
        <ScrollView
          ref={scroll}
          className="flex-1"
          contentContainerClassName={isDesktop ? undefined : 'grow'}
          keyboardShouldPersistTaps="handled"
        >
          <View
            className={cx(
              FLOW_SCREEN_CONTENT_CLASS,
              'w-full max-w-[560px] gap-lg self-center py-md',
              isDesktop && 'flex-none',
            )}
          >
            {title || subtitle ? (
              <View className="gap-xs">
                {title ? (
                  <Heading size="xl-bold" role="heading" aria-level={headerTitle === undefined ? 1 : 2}>
                    {title}
                  </Heading>
                ) : null}
                {subtitle ? (
                  <Body size="md" color="fg-moderate">
                    {subtitle}
                  </Body>
                ) : null}
              </View>
            ) : null}
            <FlowNotice notification={notification} onDismiss={props.onDismissNotification} />
            {props.children}
          </View>
          {buttonsScroll ? buttons : null}
        </ScrollView>
        {buttonsScroll ? null : buttons}
      </View>
    </KeyboardAvoidingView>
  );
}
