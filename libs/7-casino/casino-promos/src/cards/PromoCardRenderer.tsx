/*
 * Lays out the flat promotion card that other cards fill with data: picture, title, extra
 * children, then a row of up to two buttons. It holds no state; what a press does comes in through
 * the props. The `kind` of a CardAction decides between a button that shows the progress of a
 * request and a plain one.
 */
import { LoadingButton, type LoadingButtonStatus } from '@varantis/casino-ui/loadingButton';
import type { BadgeProps } from '@varantis/ui/Badge';
import { Button } from '@varantis/ui/Button';
import { PromoCard } from '@varantis/ui/PromoCard';
import { Body } from '@varantis/ui/Typography';
import { Image } from 'expo-image';
import type { ReactNode } from 'react';
import { View } from 'react-native';

/** Width by height of a card's picture. */
export const PROMO_CARD_IMAGE_ASPECT_RATIO = 8 / 3;

/**
 * Together these reserve 2 × 18 = 36 of height, even for a title of one line.
 */
const TITLE_LINES = 2;
const TITLE_LINE_HEIGHT = 18;

/**
 * Checking `kind` narrows the type, so `disabled` can be read only on a cta and `status` only on a
 * loading action.
 */
export type CardAction =
  | {
      kind: 'loading';
      text: string;
      status: LoadingButtonStatus;
      onPress: () => void;
      /**
       * Reaches LoadingButton through the spread of the action, as do `status` and `onPress`. A
       * field added to this variant is handed on too.
       */
      onReset: () => void;
      testID: string;
      accessibilityLabel?: string;
    }
  | { kind: 'cta'; text: string; onPress: () => void; disabled: boolean };

interface PromoCardRendererProps {
  imageSource: string;
  title: string;
  badge?: BadgeProps | null;
  onCardPress?: () => void;
  moreInfo?: { text?: string; onPress: () => void };
  /**
   * If this and `moreInfo` are both missing, the whole button row is left out.
   */
  action?: CardAction | null;
  /** Below the title. */
  children?: ReactNode;
}

/** On the narrowest phones "Opt In and Deposit" needs more than half of the card. */
const LONG_LABEL = 12;

/**
 * Both halves grow equally, but a long label sets a minimum width. "Opt In and Deposit" has 18
 * characters, more than 12, and gets it; "Opt In" has 6 and may shrink freely, as may the
 * unlabelled half of More Info.
 */
const Half = ({ label = '', children }: { label?: string; children: ReactNode }) => (
  <View className={label.length > LONG_LABEL ? 'min-w-37 flex-1' : 'min-w-0 flex-1'}>{children}</View>
);

/** A promotion as a flat card: its picture and title, the way to more, and one thing to do. */
export function PromoCardRenderer(props: PromoCardRendererProps) {
  // PromoCard's own title, description and buttons are switched off below, because this component
  // draws them itself.
  const { imageSource, title, badge, onCardPress, moreInfo, action } = props;
  return (
    <PromoCard
      className="w-full"
      showTitle={false}
      showDescription={false}
      ctas={[]}
      badge={badge}
      onClick={onCardPress}
      accessibilityLabel={title}
    >
      <Image
        source={{ uri: imageSource }}
        alt={title}
        accessibilityLabel={title}
        contentFit="cover"
        style={{ width: '100%', aspectRatio: PROMO_CARD_IMAGE_ASPECT_RATIO, borderRadius: 8 }}
      />
      <Body
        size="md-bold"
        color="fg-default"
        numberOfLines={TITLE_LINES}
        // So that the buttons of cards side by side stand on one line.
        style={{ minHeight: TITLE_LINES * TITLE_LINE_HEIGHT }}
      >
        {title}
      </Body>
      {props.children}
      {(moreInfo || action) && (
        <View className="w-full flex-row gap-xs">
          {moreInfo && (
            <Half>
              <Button
                text={moreInfo.text ?? 'More Info'}
                accessibilityLabel={`${moreInfo.text ?? 'More Info'}: ${title}`}
                type="tertiary"
                size="sm"
                fluid
                onPress={moreInfo.onPress}
              />
            </Half>
          )}
          {action?.kind === 'loading' && (
            <Half label={action.text}>
              <LoadingButton
                {...action}
                accessibilityLabel={action.accessibilityLabel ?? action.text}
                size="sm"
                fluid
              />
            </Half>
          )}
          {action?.kind === 'cta' && (
            <Half label={action.text}>
              <Button
                text={action.text}
                accessibilityLabel={`${action.text}: ${title}`}
                type="primary"
                size="sm"
                fluid
                disabled={action.disabled}
                onPress={action.onPress}
              />
            </Half>
          )}
        </View>
      )}
    </PromoCard>
  );
}
