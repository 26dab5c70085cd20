/** Ducks for the short animations above the whole app: see `TransitionView`. */
import { delay } from "redux-saga/effects";
import { basicSagaAction } from "@/ducks/basicSagaAction";
import type { CompletedAction, Saga } from "@/store/duck";
import type { State } from "@/store/initialState";

const actionRootName = "transition/createTransition";

type Transition = { transition: string; duration: number };
type Shown = Pick<Transition, "transition">;

/**
 * Clears only its own animation. If "a" is shown when "b" starts, "a" stays, and the end of "b"
 * leaves it alone.
 */
const end = (state: State, { transition }: Shown) => {
  if (state.transition === transition) state.transition = null;
};

export const createTransition = basicSagaAction({
  actionRootName,
  *sagaFunction({ transition, duration }): Saga<CompletedAction & Shown> {
    yield delay(duration);
    // The name travels with the completed action, because `end` compares it with the one shown.
    return { type: actionRootName, status: "COMPLETED", transition };
  },
  reducer: {
    STARTED: (state, { transition }) => {
      // An animation that is already shown wins over a later one.
      state.transition ??= transition;
    },
    COMPLETED: end,
    ERROR: end,
  },
});

export const transitionDucks = [createTransition];
