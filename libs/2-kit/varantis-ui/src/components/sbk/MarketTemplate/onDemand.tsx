import { fetchedOnUse, withTimeout } from '@varantis/platform';
import type { ComponentType, ReactElement } from 'react';
import { View } from 'react-native';
import { Button } from '../../core/Button';
import { Body } from '../../core/Typography';

const DOWNLOAD_TIMEOUT_MS = 15_000;

/** A layout that most pages never draw, and so is fetched at its first use. A failed download stays inside the card. */
export const onDemand = (load: () => Promise<ComponentType>, skeleton: ReactElement): ComponentType =>
  fetchedOnUse(
    () => withTimeout(load(), DOWNLOAD_TIMEOUT_MS),
    skeleton,
    (tryAgain) => (
      <View role="alert" className="items-center gap-xs p-md">
        <Body size="sm" color="fg-moderate">
          These markets could not be loaded.
        </Body>
        <Button className="self-center" text="Try Again" type="secondary" size="sm" onPress={tryAgain} />
      </View>
    ),
  );
