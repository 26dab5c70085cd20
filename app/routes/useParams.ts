import { useRoute } from "@react-navigation/native";
import type { RouteName, RouteParams } from "./routes";

/** The parameters of the current route. Its name is only needed for their type. */
export const useParams = <Name extends RouteName>(_name: Name) => useRoute().params as RouteParams[Name];
