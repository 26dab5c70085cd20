/** Gives the same result for the same object: a row of a list is drawn again only when its own record has changed. */
export const rememberEach = <Input extends object, Output>(make: (input: Input) => Output) => {
  const known = new WeakMap<Input, Output>();
  return (input: Input): Output => {
    if (!known.has(input)) known.set(input, make(input));
    return known.get(input) as Output;
  };
};
