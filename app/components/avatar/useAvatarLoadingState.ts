import { useCallback, useState } from "react";

/** Pictures that have loaded since the app started. They are cached, so they need no loading sign. */
const loadedAddresses = new Set<string>();

const look = (addresses: readonly string[]) => ({
  addresses,
  loading: addresses.some((address) => !loadedAddresses.has(address)),
});

export const useAvatarLoadingState = (addresses: readonly string[]) => {
  const [state, setState] = useState(() => look(addresses));
  if (state.addresses !== addresses) setState(look(addresses));

  const onItemLoaded = useCallback((address: string) => {
    loadedAddresses.add(address);
    setState((latest) => (latest.loading ? look(latest.addresses) : latest));
  }, []);
  return { loading: state.loading, onItemLoaded };
};
