/** All code of the app runs in such tasks. An error that a task throws closes the app. */
import { outside } from "./outside";

const scope = globalThis as unknown as { ErrorUtils?: { reportFatalError: (err: unknown) => void } };

export const attempt = <Result>(task: () => Result): Result | undefined => {
  try {
    return task();
  } catch (err) {
    if (scope.ErrorUtils) scope.ErrorUtils.reportFatalError(err);
    else outside.fail(String(err), String((err as Error)?.stack));
  }
};

export const later = (task: () => void, delay = 0): number =>
  outside.setTimeout(() => attempt(task), Math.max(0, Number(delay) || 0));

export const repeat = (task: () => void, delay: number): number =>
  outside.setInterval(() => attempt(task), Math.max(1, Number(delay) || 0));
