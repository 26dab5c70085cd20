import { useIsFocused } from "@react-navigation/native";
import { useEffect } from "react";

export const CODE_LENGTH = 4;

type TypedCode = {
  code: string;
  setCode: (text: string) => void;
  isRefused: boolean;
  /** Set anew with every further code that is asked for. */
  nextCodeAvailableAtTimestamp?: number;
  send: (code: string) => void;
};

/** The last character sends the code: there is no button for it. */
export const useSendCompleteCode = ({
  code,
  setCode,
  isRefused,
  nextCodeAvailableAtTimestamp,
  send,
}: TypedCode) => {
  useEffect(() => {
    if (code.length === CODE_LENGTH) send(code);
  }, [code, send]);

  // An old code would leave no room for the new one.
  useEffect(() => setCode(""), [nextCodeAvailableAtTimestamp, setCode]);

  // Whoever comes back because no answer came types it again, and finds the field ready for that.
  const isFocused = useIsFocused();
  const hasNoAnswer = !isFocused && !isRefused && code.length === CODE_LENGTH;
  useEffect(() => {
    if (hasNoAnswer) setCode("");
  }, [hasNoAnswer, setCode]);
};
