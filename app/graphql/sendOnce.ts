import { errorParser } from "@/api/errorParser";
import { getGraphQLErrors, getServerText, hasNoAnswer, markErrAsHandled } from "./failures";
import { lookWhetherDone } from "./lookWhetherDone";

/**
 * For a change that the server makes only once, and refuses with the code `duplicate` after that. If the answer is lost,
 * sends it again: then that refusal means success, and there is no answer to return.
 */
export const sendOnce = async <Answer>(
  send: () => Promise<Answer>,
  duplicate: string,
): Promise<Answer | undefined> => {
  const sendAgain = async () => {
    try {
      return { answer: await send() };
    } catch (err) {
      if (!errorParser(getServerText(err)).codes.has(duplicate)) throw err;
      getGraphQLErrors(err).forEach(markErrAsHandled);
      return {};
    }
  };
  try {
    return await send();
  } catch (err) {
    const done = hasNoAnswer(err) && (await lookWhetherDone(sendAgain));
    if (!done) throw err;
    return done.answer;
  }
};
