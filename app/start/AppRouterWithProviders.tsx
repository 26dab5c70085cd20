import { ApolloProvider } from "@apollo/client/react";
import { memo, type ComponentType } from "react";
import { useCachePersistence } from "@/graphql/cache/persistence";
import { client } from "@/graphql/client";
import { ConnectionNotice } from "./ConnectionNotice";
import { AnimatedSplashScreen } from "./splash/AnimatedSplashScreen";

/** Loaded only when first drawn, because a start in the background needs no screens. */
const inlineRequireAppRouter = () => {
  const { AppRouter }: { AppRouter: ComponentType } = require("@/navigation/AppRouter");
  return <AppRouter />;
};

/** A `memo`, because its parent is drawn again at each step of the sign-in. */
export const AppRouterWithProviders = memo(function AppRouterWithProviders() {
  const { ready } = useCachePersistence();
  if (!ready) return null;
  return (
    <ApolloProvider client={client}>
      {inlineRequireAppRouter()}
      <ConnectionNotice />
      <AnimatedSplashScreen />
    </ApolloProvider>
  );
});
