/** The parts of the Lottie format that our animations need. */
type Numbers = number | number[];
type Key = [frame: number, value: Numbers];

/**
 * `a` tells whether `k` is one fixed value (0) or a list of keyframes (1).
 */
export type Property = { a: 0 | 1; k: unknown };

/**
 * Keyframes hold lists even for a single number, so 80 becomes [80].
 */
const list = (value: Numbers): number[] => (typeof value === "number" ? [value] : value);

export const still = (value: Numbers): Property => ({ a: 0, k: value });

/**
 * The times of the two curve handles, as parts of the span between two keys. `moving` fixes their
 * values at 0 and 1, so `even` gives a straight line.
 */
type Curve = { out: number; in: number };

export const easeBoth: Curve = { out: 0.42, in: 0.58 };
export const easeOut: Curve = { out: 0.1, in: 0.4 };
export const even: Curve = { out: 0, in: 1 };

/** Values at frames, with the same curve between all of them. */
export const moving = (keys: Key[], { out, in: arrival }: Curve = easeBoth): Property => {
  // Repeats the handle for each dimension of the value, so a position with three numbers gets
  // three entries.
  const handle = (x: number, y: number, size: number) => ({ x: Array(size).fill(x), y: Array(size).fill(y) });
  return {
    a: 1,
    k: keys.map(([t, value], index) => {
      const s = list(value);
      // A curve describes the way to the next key, and the last key has none.
      if (index === keys.length - 1) return { t, s };
      return { t, s, o: handle(out, 0, s.length), i: handle(arrival, 1, s.length) };
    }),
  };
};

/**
 * Expects "#" and six digits. Each pair becomes a part of 1 and the opacity 1 is added: "#9C3BFF"
 * gives [0.612, 0.231, 1, 1].
 */
export const color = (hex: string): number[] =>
  [1, 3, 5].map((start) => Number((parseInt(hex.slice(start, start + 2), 16) / 255).toFixed(3))).concat(1);

type Placement = {
  position?: Property;
  anchor?: Property;
  scale?: Property;
  rotation?: Property;
  opacity?: Property;
};

/**
 * What a layer leaves out gets its neutral value. Scale and opacity are percentages, so that is
 * 100 and not 1.
 */
const transform = ({ position, anchor, scale, rotation, opacity }: Placement) => ({
  o: opacity ?? still(100),
  r: rotation ?? still(0),
  p: position ?? still([0, 0, 0]),
  a: anchor ?? still([0, 0, 0]),
  s: scale ?? still([100, 100, 100]),
});

/**
 * A fill or stroke paints the shapes before it in the group, so it has to come after them. The
 * transform at the end changes nothing, because movement belongs to the layers.
 */
export const group = (...items: object[]) => ({
  ty: "gr",
  it: [
    ...items,
    { ty: "tr", p: still([0, 0]), a: still([0, 0]), s: still([100, 100]), r: still(0), o: still(100) },
  ],
});

export const ellipse = (width: number, height = width, x = 0, y = 0) => ({
  ty: "el",
  p: still([x, y]),
  s: still([width, height]),
});

export const rectangle = (width: number, height: number, radius: number) => ({
  ty: "rc",
  p: still([0, 0]),
  s: still([width, height]),
  r: still(radius),
});

/** A closed path. `into` and `outOf` are the handles of a point, relative to it. */
export const shape = (points: { at: number[]; into?: number[]; outOf?: number[] }[]) => ({
  ty: "sh",
  ks: still({
    c: true,
    v: points.map(({ at }) => at),
    i: points.map(({ into }) => into ?? [0, 0]),
    o: points.map(({ outOf }) => outOf ?? [0, 0]),
  } as never),
});

export const fill = (hex: string) => ({ ty: "fl", c: still(color(hex)), o: still(100) });

/**
 * Ends and corners are round.
 */
export const stroke = (hex: string, width: number) => ({
  ty: "st",
  c: still(color(hex)),
  o: still(100),
  w: still(width),
  lc: 2,
  lj: 2,
});

/**
 * Start and end are percentages of the length of the path.
 */
export const trim = (start: Property, end: Property) => ({ ty: "tm", s: start, e: end, o: still(0), m: 1 });

/**
 * The layer shows from the first frame up to, but not including, the second.
 */
export const layer = (name: string, shapes: object[], placement: Placement, frames: [number, number]) => ({
  ddd: 0,
  ty: 4,
  nm: name,
  sr: 1,
  ks: transform(placement),
  ao: 0,
  shapes,
  ip: frames[0],
  op: frames[1],
  st: 0,
  bm: 0,
});

/**
 * The picture is a square of `size`. `rate` is in frames per second, so 60 frames at 30 last two
 * seconds.
 */
type Animation = {
  name: string;
  version?: string;
  size: number;
  rate: number;
  frames: number;
  layers: object[];
};

/** The first layer lies on top. */
export const animation = ({ name, version = "5.5.0", size, rate, frames, layers }: Animation) => ({
  v: version,
  fr: rate,
  ip: 0,
  op: frames,
  w: size,
  h: size,
  nm: name,
  ddd: 0,
  assets: [],
  layers: layers.map((each, index) => ({ ...each, ind: index + 1 })),
});
