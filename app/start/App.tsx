/*
 * Draws nothing until the preparation has ended, and then puts the atoms, the store and its
 * restored state around the app. The guard stands inside the providers, so the notice that it
 * shows after a failure can still use them.
 */
import { Provider as AtomProvider } from "jotai";
import { useEffect, useState } from "react";
import { Provider as StoreProvider } from "react-redux";
import { PersistGate } from "redux-persist/integration/react";
import { store as atomStore } from "@/atoms/atomStore";
import { FailureGuard } from "@/componentsCore/gate/FailureGuard";
import { persistor, store } from "./store/store";
import { AppFailure } from "./AppFailure";
import { BackgroundAwareApp } from "./BackgroundAwareApp";
import { prepareToDraw } from "./prepareToDraw";

export const App = () => {
  const [isPrepared, setIsPrepared] = useState(false);
  useEffect(() => {
    // `finally` lets the app appear even if the preparation fails; otherwise the screen would stay
    // empty.
    void prepareToDraw().finally(() => setIsPrepared(true));
  }, []);

  if (!isPrepared) return null;
  return (
    <AtomProvider store={atomStore}>
      <StoreProvider store={store}>
        <PersistGate persistor={persistor}>
          <FailureGuard name="APP" renderFailure={(retry) => <AppFailure onRetry={retry} />}>
            <BackgroundAwareApp />
          </FailureGuard>
        </PersistGate>
      </StoreProvider>
    </AtomProvider>
  );
};
