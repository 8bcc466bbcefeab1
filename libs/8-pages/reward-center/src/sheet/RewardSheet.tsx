import { useSystemBack } from '@varantis/account-flow';
import { dismissPresentedRoute, ModalCloseButton, ModalFrame } from '@varantis/modal-shell';
import { REWARD_ROUTES } from '@varantis/reward-center-data/routes';
import { useIsDesktopWeb } from '@varantis/sportsbook-shared';
import { Pressable } from '@varantis/ui/Pressable';
import { useRouter } from 'expo-router';
import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

interface RewardSheetProps {
  /** Names the sheet for screen readers. */
  label: string;
  /** Buttons that stay in view under the content. */
  footer?: ReactNode;
  /** What lies over a sheet's first page leads back there; without this, closing leaves the sheet. */
  onClose?: () => void;
  children: ReactNode;
}

/** The details of a promotion or bonus: a sheet over the page on a phone, a window on a desktop. */
export function RewardSheet({ label, footer, onClose, children }: RewardSheetProps) {
  const router = useRouter();
  const isDesktopWeb = useIsDesktopWeb();
  const { top, bottom } = useSafeAreaInsets();
  const close = onClose ?? (() => dismissPresentedRoute(router as never, REWARD_ROUTES.base));
  useSystemBack(onClose);
  return (
    <ModalFrame size="account" label={label} onClose={close} transparent>
      {!isDesktopWeb && (
        <Pressable
          // The close control serves those who do not see the backdrop.
          accessible={false}
          tabIndex={-1}
          aria-hidden
          className="bg-black/60"
          style={{ height: top + 56, marginBottom: -16 }}
          onPress={close}
        />
      )}
      <View className={`flex-1 overflow-hidden bg-bg-default ${isDesktopWeb ? '' : 'rounded-t-2xl'}`}>
        <ScrollView className="flex-1" contentContainerClassName="pb-lg">
          {children}
        </ScrollView>
        <View className="absolute top-xs right-xs">
          <ModalCloseButton onPress={close} />
        </View>
        {footer && (
          <View
            className="gap-xs border-t border-fg-minimal px-md pt-sm"
            style={{ paddingBottom: Math.max(bottom, 16) }}
          >
            {footer}
          </View>
        )}
      </View>
    </ModalFrame>
  );
}
