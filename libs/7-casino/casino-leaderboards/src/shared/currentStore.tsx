import { createContext, type ReactNode, useContext, useState } from 'react';

/**
 * The store of the board that opened last. The views of a board below it, to which the player may come back, keep
 * the one that they began with.
 */
export function createCurrentStore<Store extends object>(kind: string, create: () => Store) {
  let current: Store | undefined;
  const Context = createContext<Store | undefined>(undefined);

  function get(): Store {
    if (!current) {
      throw new Error(`${kind}Store not initialized — was init${kind}Store() called in the module factory?`);
    }
    return current;
  }

  function Provider({ children }: { children: ReactNode }) {
    const [store] = useState(get);
    return <Context value={store}>{children}</Context>;
  }

  return {
    init: (): Store => (current = create()),
    get,
    Provider,
    useStore: (): Store => useContext(Context) ?? get(),
  };
}
