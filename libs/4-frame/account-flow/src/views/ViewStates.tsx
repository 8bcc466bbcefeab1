/*
 * Fills a view that has no content to show, with a spinner or with a message and a retry button.
 * Neither part knows of the request behind it: the caller chooses which one to render and starts
 * the load again in `onRetry`.
 */
import { Button } from '@varantis/ui/Button';
import { Loading } from '@varantis/ui/Loading';
import { Body, Heading } from '@varantis/ui/Typography';
import { View } from 'react-native';

/**
 * Takes the free height of its parent, which needs a height itself for the centring to work.
 */
export const ViewLoading = () => (
  <View className="flex-1 items-center justify-center">
    <Loading size="lg" accessibilityLabel="Loading" />
  </View>
);

interface ViewFailedProps {
  title?: string;
  message?: string;
  onRetry: () => void;
}

/** In the place of what could not be loaded. */
export const ViewFailed = ({
  title = 'Something went wrong',
  message = 'Check your connection and try again.',
  onRetry,
}: ViewFailedProps) => (
  <View className="flex-1 items-center justify-center gap-md px-lg" role="alert">
    <View className="items-center gap-2xs">
      <Heading size="md-bold" className="text-center" role="heading">
        {title}
      </Heading>
      <Body color="fg-moderate" className="text-center">
        {message}
      </Body>
    </View>
    <Button className="self-center" type="secondary" text="Try Again" onPress={onRetry} />
  </View>
);
