/** Runs steps one at a time, in the order of the calls; a failed one does not hold up the next. */
export const makeQueue = () => {
  let last: Promise<unknown> = Promise.resolve();
  return <Result>(step: () => Promise<Result>): Promise<Result> => {
    const done = last.then(step, step);
    last = done;
    return done;
  };
};
