import { useCallback, useState } from "react";

/** Every address that an avatar has loaded since the start: what was seen once needs no waiting sign again. */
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
