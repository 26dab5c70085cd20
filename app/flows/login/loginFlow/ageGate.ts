/** Asks for the user's age, only once on each device. */
import { loginSetup } from "./loginSetup";

/**
 * Two sources are tried before the user is asked: the confirmed age, then the conservative one. A
 * failed load is only logged, so the question still comes. CHECKING_STORED_AGE must test for too
 * young before it accepts a known age. An entered age is handled above the inner states, and a
 * young one is saved only after it has been confirmed: 12 leads to CONFIRMING_YOUNG_AGE, and
 * cancelling returns to ENTERING_AGE with nothing saved. Both final states lead to the same
 * onDone, which decides by the confirmed age again.
 */
export const ageGate = loginSetup.createStateConfig({
  entry: "loadConfirmedAgeFromStorage",
  initial: "LOADING_AGE",
  onDone: [{ guard: "isConfirmedTooYoung", target: "TOO_YOUNG" }, { target: "START_NEXT_FLOW" }],
  on: {
    ageEntered: { actions: { type: "setAge", params: ({ event }) => event }, target: ".CHECKING_AGE" },
  },
  states: {
    LOADING_AGE: {
      tags: "loading",
      invoke: {
        src: "loadConservativeAge",
        onDone: [
          {
            guard: { type: "isAgeNewlyKnown", params: ({ event }) => event.output },
            actions: [
              {
                type: "setConfirmedAge",
                // The age has to be in the context before the next action, which is given no
                // parameters, saves it. A missing age would count as 0.
                params: ({ event }) => ({ age: event.output.conservativeAge ?? 0 }),
              },
              "saveConfirmedAgeToStorage",
            ],
            target: "CHECKING_STORED_AGE",
          },
          { target: "CHECKING_STORED_AGE" },
        ],
        onError: { actions: "logError", target: "CHECKING_STORED_AGE" },
      },
    },
    CHECKING_STORED_AGE: {
      always: [
        { guard: "isConfirmedTooYoung", target: "CONFIRMED_TOO_YOUNG" },
        { guard: "hasConfirmedAge", target: "OLD_ENOUGH" },
        { target: "ENTERING_AGE" },
      ],
    },
    ENTERING_AGE: { entry: { type: "navigate", params: { routeName: "ENTER_AGE" } } },
    CHECKING_AGE: {
      always: [
        {
          guard: "oldEnough",
          actions: [
            { type: "setConfirmedAge", params: ({ context }) => context },
            "saveConfirmedAgeToStorage",
            "navigateBack",
          ],
          target: "OLD_ENOUGH",
        },
        { target: "CONFIRMING_YOUNG_AGE" },
      ],
    },
    CONFIRMING_YOUNG_AGE: {
      on: {
        onConfirmYoungAge: {
          actions: [
            { type: "setConfirmedAge", params: ({ context }) => context },
            "saveConfirmedAgeToStorage",
            "navigateBack",
          ],
          target: "CONFIRMED_TOO_YOUNG",
        },
        onCancelAgeConfirmation: "ENTERING_AGE",
      },
    },
    OLD_ENOUGH: { type: "final" },
    CONFIRMED_TOO_YOUNG: { type: "final" },
  },
});
