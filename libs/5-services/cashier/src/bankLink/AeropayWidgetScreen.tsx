/*
 * Hosts the provider's widget and covers its two waits. useAeropayWidget supplies the token and
 * the handlers: until there is a token a loading view stands in for the page, and while an account
 * is being linked a second one lies over it.
 */
import { Body } from '@varantis/ui/Body';
import { Loading } from '@varantis/ui/Loading';
import { useVUITheme } from '@varantis/ui/theme';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useFullHeight } from '../sheet/layout';
import { getAerosyncEnvironment, getConsumerId, getReturnLink } from './aeropayConfig';
import { AeroSyncWidget } from './AeroSyncWidget';
import { OpenLinkNotice } from './OpenLinkNotice';
import { useAeropayWidget } from './useAeropayWidget';

const Wait = ({ text, label, children }: { text: string; label: string; children?: ReactNode }) => (
  <View className="flex-1 items-center justify-center gap-md bg-bg-default px-md">
    <Body size="md-bold">{text}</Body>
    <View accessible role="progressbar" accessibilityLabel={label}>
      <Loading size="lg" />
    </View>
    {children}
  </View>
);

export function AeropayWidgetScreen() {
  const { token, isLinking, handleSuccess, handleError, handleClose } = useAeropayWidget();
  // Whatever isn't "dark" counts as light, since there is a consumer id for just these two modes.
  const { mode } = useVUITheme();
  // The page and the waits fill their parent by flex, so the container needs a height of its own.
  const height = useFullHeight(0.9);
  // The linking wait is laid over the widget instead of replacing it, which keeps the page mounted
  // meanwhile.
  return (
    <View className="w-full" style={{ height }}>
      {token ? (
        <AeroSyncWidget
          testID="aeropay-widget-screen"
          token={token}
          environment={getAerosyncEnvironment()}
          consumerId={getConsumerId(mode === 'dark' ? 'dark' : 'light')}
          deeplink={getReturnLink()}
          onSuccess={(payload) => void handleSuccess(payload)}
          onError={handleError}
          onClose={handleClose}
        />
      ) : (
        <View testID="aeropay-widget-loading" className="flex-1">
          <Wait text="Connecting to Aerosync..." label="Loading bank connection" />
        </View>
      )}
      {isLinking ? (
        <View className="absolute inset-0">
          <Wait text="Linking bank account..." label="Linking bank account">
            <OpenLinkNotice />
          </Wait>
        </View>
      ) : null}
    </View>
  );
}
