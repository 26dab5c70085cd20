/*
 * Holds the text of a name field, checks it and saves it. The field keeps the text as typed, while
 * the checks and the saving use a normalised form. From that form come the error under the field
 * and the disabled state of the button at each render.
 */
import { useState } from "react";
import { logAnything } from "@/logging/logAnything";
import { createAlert } from "@/alerts/createAlert";
import { msg, staticTr, t } from "@/translation/tr";
import { useChangeDisplayNameMutation } from "./useChangeDisplayNameMutation";

const SPECIAL_CHARACTERS = msg("Special characters are not allowed");
/** One more than a name may have, so that the user learns why it is refused. */
const MAX_LENGTH = 16;

/**
 * "  Ann   Lee " becomes "Ann Lee", so extra blanks do not count towards the limits.
 */
const normalise = (text: string) => text.replace(/\s+/g, " ").trim();

/**
 * The first broken rule wins, so the order decides which message appears. "Al" is too short,
 * "Ann_1" has a special character, and "Ann1234567" has seven digits. The result is a message key
 * that is translated only when shown.
 */
const findError = (name: string): string | undefined => {
  if (name.length < 3) return msg("3 characters minimum!");
  if (name.length > 15) return msg("15 characters maximum!");
  if (/[^A-Za-z0-9 \u00C0-\u024F\u0400-\u04FF]/.test(name)) return SPECIAL_CHARACTERS;
  if (name.replace(/\D/g, "").length > 6) return msg("6 numbers maximum!");
  return undefined;
};

type Options = { currentName?: string; withSuccessAlert?: boolean };

/** The field and the button with which somebody gives a name. */
export const useChangeDisplayName = ({ currentName = "", withSuccessAlert = false }: Options) => {
  const [text, setText] = useState(currentName);
  // Someone who has just begun to type is not told that the name is too short. Once three
  // characters were there, errors stay visible even if the text gets shorter again.
  const [areErrorsShown, setAreErrorsShown] = useState(currentName.length >= 3);
  const { changeDisplayName, loading, success } = useChangeDisplayNameMutation();

  const displayName = normalise(text);
  const error = findError(displayName);

  const change = (typed: string) => {
    setText(typed);
    if (typed.length >= 3) setAreErrorsShown(true);
    const name = normalise(typed);
    // Comparing the normalised names avoids a second log entry when only a blank was added at the
    // end.
    if (name !== displayName && findError(name) === SPECIAL_CHARACTERS)
      logAnything("INFO", {
        action: "ChooseDisplayName/displayNameHandler",
        msg: "USER_DISPLAY_NAME_INVALID_CHARACTER_INPUT_ATTEMPT",
        info: { displayName: name, text: name },
      });
  };

  const save = async () => {
    // The keyboard sends too, and a second change of name costs gems.
    if (error || loading) return;
    try {
      // Rejects if the request fails or nobody is signed in, and both end in the same alert.
      await changeDisplayName(displayName);
    } catch {
      createAlert({ mode: "ERR", body: staticTr(t("Error while saving. Please try again!")) });
      return;
    }
    if (withSuccessAlert)
      createAlert({ mode: "SUCCESS", body: staticTr(t("Name changed successfully! 🤩")) });
  };

  // The button is disabled by any error, even while its message is still hidden. After typing "Al"
  // into an empty field, there is no message, but the button is off.
  return {
    loading,
    success,
    inputProps: {
      value: text,
      onChangeText: change,
      maxLength: MAX_LENGTH,
      error: areErrorsShown && error ? staticTr(t(error)) : undefined,
    },
    ctaProps: { onPress: save, disabled: error !== undefined },
  };
};
