import { TabStack } from '@varantis/app-shell/TabStack';
import { lazy, Suspense } from 'react';

const CasinoHost = lazy(async () => ({ default: (await import('@varantis/casino-lobby/host')).CasinoHost }));

export default function CasinoLayout() {
  return (
    <>
      <TabStack />
      <Suspense>
        <CasinoHost />
      </Suspense>
    </>
  );
}
