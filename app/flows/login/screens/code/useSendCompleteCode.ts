import { useEffect } from "react";

export const CODE_LENGTH = 4;

/** The last character sends the code: there is no button for it. */
export const useSendCompleteCode = (code: string, send: (code: string) => void) => {
  useEffect(() => {
    if (code.length === CODE_LENGTH) send(code);
  }, [code, send]);
};
