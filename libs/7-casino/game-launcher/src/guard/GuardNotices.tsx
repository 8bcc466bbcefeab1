/*
 * Shows the one notice that explains why a launch is held up, as read from the guard's store.
 * Closing a notice doesn't touch the store: it emits a close request for this target, and the
 * guard machine answers that by putting the store back to rest, which makes the notice disappear.
 */
import { MaintenanceOverlay } from '@varantis/casino-ui/badges';
import { gameCloseRequestedTopic, messageBus } from '@varantis/core-data-stream';
import { openUrl } from '@varantis/platform';
import { useValue } from '@varantis/state';
import { Button } from '@varantis/ui/Button';
import { Overlay } from '@varantis/ui/Overlay';
import { View } from 'react-native';

import type { BrandEntry } from './brands';
import type { GuardStore } from './guardStore';

interface BrandExclusivityModalProps {
  otherBrands: readonly BrandEntry[];
  bodyText: string;
  onBrandPress: (deepLink: string) => void;
  onDismiss: () => void;
}

/**
 * Pressing a brand calls only `onBrandPress`, so the modal stays open behind the app or page that
 * opens. `onDismiss` runs when the overlay reports that it closes, not when it reports opening.
 */
const BrandExclusivityModal = ({ otherBrands, bodyText, onBrandPress, onDismiss }: BrandExclusivityModalProps) => (
  <Overlay
    open
    size="sm"
    zIndex="top"
    onOpenChange={(open) => !open && onDismiss()}
    content={{
      title: 'Play It on Another App',
      body: bodyText,
      slot: (
        <View className="w-full gap-sm">
          {otherBrands.map(({ brand, shortName, iconName, deepLink, testId }) => (
            <Button
              key={brand}
              type="secondary"
              fluid
              text={shortName}
              leftIcon={iconName}
              testID={testId}
              onPress={() => onBrandPress(deepLink)}
            />
          ))}
        </View>
      ),
    }}
  />
);

/** What stops a launch, told over whatever page the player is on. */
export function GuardNotices({ guard$, target }: { guard$: GuardStore; target: string }) {
  // All three values are read before the first return, because React needs the same hooks in the
  // same order on every render.
  const maintenance = useValue(guard$.maintenance);
  const brandExclusive = useValue(guard$.brandExclusive);
  const error = useValue(guard$.error);
  const dismiss = () => messageBus.emit(gameCloseRequestedTopic, { target });
  if (maintenance) return <MaintenanceOverlay isOpen isFullScreenView onClose={dismiss} />;
  // The order of the branches is the priority: maintenance hides a brand notice, and a brand
  // notice hides an error.
  if (brandExclusive) {
    const { otherBrands, bodyText } = brandExclusive;
    return (
      <BrandExclusivityModal
        otherBrands={otherBrands}
        bodyText={bodyText}
        onBrandPress={(link) => void openUrl(link, { browser: 'system' })}
        onDismiss={dismiss}
      />
    );
  }
  if (!error) return null;
  return (
    <Overlay
      open
      size="sm"
      zIndex="top"
      onOpenChange={(open) => !open && dismiss()}
      content={{
        title: error.gameName ? `${error.gameName} Can’t Be Opened` : 'This Game Can’t Be Opened',
        body: error.message,
        primaryCta: 'OK',
        primaryButton: { onPress: dismiss },
      }}
    />
  );
}
