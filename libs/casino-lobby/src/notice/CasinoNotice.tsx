import { Button } from '@varantis/ui/Button';
import { Icon } from '@varantis/ui/Icon';
import { Body, Heading } from '@varantis/ui/Typography';
import { View } from 'react-native';

interface CasinoNoticeProps {
  title: string;
  description: string;
  icon: string;
  /** Read out at once. */
  isError?: boolean;
  action?: { text: string; onPress: () => void; loading?: boolean; accessibilityLabel?: string };
  accessibilityLabel?: string;
}

/** What stands where games would, when there are none to show. */
export const CasinoNotice = ({ title, description, icon, isError, action, ...props }: CasinoNoticeProps) => (
  <View
    role={isError ? 'alert' : 'status'}
    accessibilityLabel={props.accessibilityLabel}
    className="w-full items-center gap-md px-lg py-2xl"
  >
    <View className="size-[88px] items-center justify-center rounded-full bg-bg-layer-two">
      <Icon name={icon} size={40} color={isError ? 'status-negative' : 'fg-moderate'} decorative />
    </View>
    <View className="max-w-[360px] gap-2xs">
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
