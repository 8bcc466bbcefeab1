import { type ComponentType, type ReactElement, useEffect, useState } from 'react';
import { View } from 'react-native';
import { withTimeout } from '@varantis/platform';
import { Button } from '../../core/Button';
import { Body } from '../../core/Typography';

const DOWNLOAD_TIMEOUT_MS = 15_000;

/**
 * A layout that most pages never draw, and so is fetched at its first use. Unlike `lazy`, a failed
 * download stays inside the card and can be tried again.
 */
export function onDemand(load: () => Promise<ComponentType>, skeleton: ReactElement): ComponentType {
  const cache: { Layout?: ComponentType } = {};
  const fetchLayout = async () => {
    cache.Layout = await withTimeout(load(), DOWNLOAD_TIMEOUT_MS);
    return { ...cache };
  };

  return function OnDemandLayout() {
    const [{ Layout, hasFailed }, setState] = useState<{ Layout?: ComponentType; hasFailed?: boolean }>({ ...cache });
    useEffect(() => {
      if (!Layout && !hasFailed) fetchLayout().then(setState, () => setState({ hasFailed: true }));
    }, [Layout, hasFailed]);

    if (Layout) return <Layout />;
    if (!hasFailed) return skeleton;
    return (
      <View role="alert" className="items-center gap-xs p-md">
        <Body size="sm" color="fg-moderate">
          These markets could not be loaded.
        </Body>
        <Button className="self-center" text="Try Again" type="secondary" size="sm" onPress={() => setState({})} />
      </View>
    );
  };
}
