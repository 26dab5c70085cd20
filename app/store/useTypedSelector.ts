import { useSelector } from "react-redux";
import type { State } from "./initialState";

/** Reads the central state. The selector must return the identical value while its part is unchanged. */
export const useTypedSelector = useSelector.withTypes<State>();
