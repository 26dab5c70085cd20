import { useIsFocused } from "@react-navigation/native";
import { useEffect } from "react";

export const CODE_LENGTH = 4;

type TypedCode = {
  code: string;
  setCode: (text: string) => void;
  isRefused: boolean;
  /** Changes each time another code is requested. */
  nextCodeAvailableAtTimestamp?: number;
  send: (code: string) => void;
};

/** Sends the code as soon as it is complete, because there is no button for that. */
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

  // The user needs an empty field for the new code.
  useEffect(() => setCode(""), [nextCodeAvailableAtTimestamp, setCode]);

  // If the server has not answered, another screen opens. When the user comes back, they have to type the code again.
  const isFocused = useIsFocused();
  const hasNoAnswer = !isFocused && !isRefused && code.length === CODE_LENGTH;
  useEffect(() => {
    if (hasNoAnswer) setCode("");
  }, [hasNoAnswer, setCode]);
};
