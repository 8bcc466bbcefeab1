import { Button } from '@varantis/ui/Button';
import { Icon } from '@varantis/ui/Icon';
import { Body, Heading } from '@varantis/ui/Typography';
import { View } from 'react-native';

export interface PageNoticeProps {
  title: string;
  description: string;
  /** An error has the warning sign, unless it brings its own, and is read out. */
  isError?: boolean;
  icon?: string;
  action?: { text: string; onPress: () => void; loading?: boolean; accessibilityLabel?: string };
  accessibilityLabel?: string;
}

/** What stands in place of a list that failed, or has nothing in it. */
export function PageNotice({ title, description, isError, action, ...props }: PageNoticeProps) {
  const { icon = isError ? 'icon_ui_warning' : 'icon_ui_search', accessibilityLabel } = props;
  return (
    <View className="items-center gap-md px-lg py-2xl">
      <View className="size-24 items-center justify-center rounded-full bg-bg-layer-two">
        <Icon name={icon} size={44} color={isError ? 'status-negative' : 'fg-moderate'} decorative />
      </View>
      <View
        role={isError ? 'alert' : 'status'}
        accessibilityLabel={accessibilityLabel}
        className="max-w-[360px] gap-2xs"
      >
        <Heading size="lg-bold" role="heading" aria-level={2} className="text-center">
          {title}
        </Heading>
        <Body color="fg-moderate" className="text-center">
          {description}
        </Body>
      </View>
      {action && (
        <View>
          <Button type="secondary" {...action} />
        </View>
      )}
    </View>
  );
}
