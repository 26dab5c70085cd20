/** Runs steps one after the other, in the order of the calls. The next one also runs after a failed one. */
export const makeQueue = () => {
  let last: Promise<unknown> = Promise.resolve();
  return <Result>(step: () => Promise<Result>): Promise<Result> => {
    const done = last.then(step, step);
    last = done;
    return done;
  };
};
