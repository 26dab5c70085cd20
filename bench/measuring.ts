/** Shared by the benchmarks, most of which compare the times of several things. */

export const median = (times: number[]) =>
  times.toSorted((a, b) => a - b)[Math.floor(times.length / 2)] ?? NaN;

export const summarize = (times: number[]) => ({
  "median ms": Math.round(median(times)),
  "slowest ms": Math.round(Math.max(...times)),
});

export const roundsWanted = (usual: number) => Number(process.argv[2] ?? usual);

/** Measures each function once in every round. The first round does not count: it fills the machine's caches. */
export const measureInTurns = async <Name extends string>(
  rounds: number,
  measure: Record<Name, () => Promise<number>>,
) => {
  const names = Object.keys(measure) as Name[];
  const times = Object.fromEntries(names.map((name) => [name, []])) as unknown as Record<Name, number[]>;
  for (let round = 0; round <= rounds; round++)
    for (const name of names) {
      const time = await measure[name]();
      if (round > 0) times[name].push(time);
    }
  return times;
};

export const run = (benchmark: () => Promise<void>) =>
  benchmark().then(
    () => process.exit(0),
    (err) => {
      console.error(err);
      process.exit(1);
    },
  );
