import { useSelector } from "react-redux";
import type { State } from "./initialState";

/** Reads the central state. While its part of the state is unchanged, the selector must return the same object. */
export const useTypedSelector = useSelector.withTypes<State>();
