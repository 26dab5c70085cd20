/** Returns the same result for the same object, so that a list redraws only the rows whose records have changed. */
export const rememberEach = <Input extends object, Output>(make: (input: Input) => Output) => {
  const known = new WeakMap<Input, Output>();
  return (input: Input): Output => {
    if (!known.has(input)) known.set(input, make(input));
    return known.get(input) as Output;
  };
};
