import { useRoute } from "@react-navigation/native";
import type { RouteName, RouteParams } from "./routes";

/** What the screen or pop-up was opened with. Its name is only there for the types. */
export const useParams = <Name extends RouteName>(_name: Name) => useRoute().params as RouteParams[Name];
