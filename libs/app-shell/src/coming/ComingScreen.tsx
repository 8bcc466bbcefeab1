import { Button } from '@varantis/ui/Button';
import { Icon } from '@varantis/ui/Icon';
import { Typography } from '@varantis/ui/Typography';
import { useRouter } from 'expo-router';
import { View } from 'react-native';
import { comingPages, type ComingPage } from './comingPages';

/** Stands where a feature's page will be, in the app's own look, with a way on. */
export function ComingScreen({ page }: { page: ComingPage }) {
  const router = useRouter();
  return (
    <View className="flex-1 items-center justify-center gap-md bg-bg-layer-one p-xl" testID="coming-page">
      <View className="size-16 items-center justify-center rounded-full bg-bg-layer-two">
        <Icon name="ui_sparkles" size={28} color="fg-primary" decorative />
      </View>
      <Typography variant="heading" size="md" accessibilityRole="header">
        {comingPages[page]}
      </Typography>
      <Typography color="fg-moderate" className="max-w-xs text-center">
        We’re still putting the finishing touches to this page. It will be here soon.
      </Typography>
      {page === '' ? null : (
        <Button
          type="secondary"
          className="self-center"
          text="Go Home"
          accessibilityLabel="Go to home screen"
          onPress={() => (router.canDismiss() ? router.dismissTo('/') : router.replace('/'))}
        />
      )}
    </View>
  );
}
