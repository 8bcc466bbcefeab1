import { type ReactNode, useReducer, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PortalContext, type PortalOperations } from './PortalContext';

const styles = StyleSheet.create({
  layer: { position: 'absolute', top: 0, left: 0, right: 0, bottom: 0, zIndex: 99999, pointerEvents: 'box-none' },
});

type Layers = ReadonlyMap<string, ReactNode>;

function createRegistry(onChange: (layers: Layers) => void): PortalOperations {
  const layers = new Map<string, ReactNode>();
  let pending = false;
  // Many portals mount in one pass: they share the one drawing at the end of the task.
  const publish = () => {
    if (pending) return;
    pending = true;
    void Promise.resolve().then(() => {
      pending = false;
      onChange(new Map(layers));
    });
  };
  return {
    mount(key, content) {
      layers.set(key, content);
      publish();
    },
    unmount(key) {
      layers.delete(key);
      publish();
    },
  };
}

/** Shows its children and, above them, the content of every portal inside them. */
export function PortalHost({ children }: { children?: ReactNode }) {
  const [layers, setLayers] = useReducer((_: Layers, next: Layers) => next, new Map());
  const [operations] = useState(() => createRegistry(setLayers));
  return (
    <PortalContext value={operations}>
      {children}
      {[...layers].map(([key, content]) => (
        <View key={key} style={styles.layer}>
          {content}
        </View>
      ))}
    </PortalContext>
  );
}
