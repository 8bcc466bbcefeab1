import { type ComponentType, useState } from 'react';

/** Creates a feature once, and runs it for as long as it is mounted. Another configuration needs another key. */
export function RunningFeature({ create }: { create: () => ComponentType }) {
  const [Feature] = useState(create);
  return <Feature />;
}
