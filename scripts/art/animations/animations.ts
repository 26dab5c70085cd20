/*
 * Builds the app's animations as Lottie objects, with the helpers from `lottie`. Each function
 * computes its layers from a few numbers and wraps them with `animation`, which sets the size, the
 * frame rate and the length. Positions are in the units of that square size, with y growing
 * downwards, and times are in frames. The functions share no state, and an animation is built only
 * when its function is called.
 */
import { scattered } from "../stage";
import {
  animation,
  easeBoth,
  easeOut,
  ellipse,
  even,
  fill,
  group,
  layer,
  moving,
  rectangle,
  shape,
  still,
  stroke,
  trim,
} from "./lottie";

/**
 * Keeps the numbers in the result short: 22.3879 becomes 22.39.
 */
const round = (value: number, digits = 2) => Number(value.toFixed(digits));

/** An arc that turns while it grows and shrinks. Each cycle ends where the next one begins. */
const processingSpinner = () => {
  const ring = ellipse(140);
  const placement = { position: still([100, 100, 0]) };
  const layers: [number, number] = [0, 300];
  // In the first half the arc grows from 2 to 50 percent of the ring, and in the second its start
  // catches up to 48 percent. That moves the start by 172.8 degrees, and the rotation adds 187.2.
  // Together they make 360, so the loop closes without a jump.
  return animation({
    name: "processing",
    size: 200,
    rate: 30,
    frames: 60,
    layers: [
      layer(
        "arc",
        [
          group(
            ring,
            trim(
              moving([
                [0, 0],
                [30, 0],
                [60, 48],
              ]),
              moving([
                [0, 2],
                [30, 50],
                [60, 50],
              ]),
            ),
            stroke("#FFFFFF", 16),
          ),
        ],
        {
          ...placement,
          opacity: still(80),
          rotation: moving([
            [0, 0],
            [60, 187.2],
          ]),
        },
        layers,
      ),
      layer("track", [group(ring, stroke("#D2D2D2", 16))], { ...placement, opacity: still(10) }, layers),
    ],
  });
};

/** Three dots that hop one after the other. */
const loadingIndicator = () =>
  animation({
    name: "loading",
    size: 60,
    rate: 30,
    frames: 36,
    layers: ["#9C3BFF", "#FF5CC8", "#27D5F2"].map((color, index) => {
      // The second dot starts at frame 5, is highest at 12 and lands at 20. The third lands at 25,
      // so all of them rest until frame 36. The first dot starts at 0 and would have two keys at
      // that frame, so `slice` drops one.
      const start = index * 5;
      // The dots lie at 13, 30 and 47, which centers them in the width of 60.
      const x = 13 + index * 17;
      return layer(
        `dot ${index + 1}`,
        [group(ellipse(12), fill(color))],
        {
          position: moving(
            [
              [0, [x, 34, 0]],
              [start, [x, 34, 0]],
              [start + 7, [x, 21, 0]],
              [start + 15, [x, 34, 0]],
              [36, [x, 34, 0]],
            ].slice(start === 0 ? 1 : 0) as [number, number[]][],
          ),
        },
        [0, 36],
      );
    }),
  });

const starShape = (size: number) => {
  // The tips are at half the size and the inner corners at a ninth of it. For size 4 that is 2 and
  // about 0.44, which makes a thin star with straight sides.
  const [far, near] = [size / 2, size / 9];
  return shape([
    { at: [0, -far] },
    { at: [near, -near] },
    { at: [far, 0] },
    { at: [near, near] },
    { at: [0, far] },
    { at: [-near, near] },
    { at: [-far, 0] },
    { at: [-near, -near] },
  ]);
};

const sparkles = () => {
  const places = [
    [10, 9],
    [26, 24],
    [24, 8],
    [9, 25],
    [18, 17],
    [29, 15],
    [17, 29],
    [7, 16],
    [19, 6],
  ];
  const stars = places.map(([x = 0, y = 0], index) => {
    // A new star starts every 29 frames and lives for 39 to 51, so neighbors overlap. The last one
    // runs from 232 to 271, before the loop ends at 299.
    const start = index * 29;
    const end = start + 39 + (index % 4) * 4;
    // Every third star grows evenly to its full size. The others overshoot to 230 percent after 22
    // frames and shrink back to 200.
    const growth: [number, number[]][] =
      index % 3 === 2
        ? [
            [start, [0, 0, 100]],
            [end, [200, 200, 100]],
          ]
        : [
            [start, [0, 0, 100]],
            [start + 22, [230, 230, 100]],
            [end, [200, 200, 100]],
          ];
    return layer(
      `star ${index + 1}`,
      [group(starShape(4), fill("#FFFFFF"))],
      {
        position: still([x, y, 0]),
        scale: moving(growth),
        opacity: moving([
          [start, index === 4 ? 50 : 80],
          [end, 0],
        ]),
      },
      [start, end],
    );
  });
  // A linear gradient. Its list holds two stops, each with a position followed by red, green and
  // blue.
  const gradient = {
    ty: "gf",
    o: still(100),
    r: 1,
    t: 1,
    s: still([0, -18]),
    e: still([18, 0]),
    g: { p: 2, k: still([0, 0, 0.867, 0.898, 1, 0.388, 0.012, 1]) },
  };
  return animation({
    name: "sparkles",
    size: 36,
    rate: 60,
    frames: 299,
    layers: [
      ...stars,
      layer("disc", [group(ellipse(36), gradient)], { position: still([18, 18, 0]) }, [0, 299]),
    ],
  });
};

/** Shoots up from the middle and falls down. Upright screens show only the middle third of its width. */
const confetti = () => {
  const colors = ["#FEC600", "#35F3FA", "#FF76E9", "#86FF00", "#FF8888", "#9263FF", "#FFFFFF"];
  const frames = 180;
  return animation({
    name: "confetti",
    size: 500,
    rate: 60,
    frames,
    layers: Array.from({ length: 80 }, (_, index) => {
      const { x, y, chance } = scattered(index);
      // 7 and 24 have no common factor, so the starts spread over all frames from 0 to 23.
      const start = (index * 7) % 24;
      const peak = start + 18 + Math.floor(chance * 22);
      // A late piece with a long fall would outlast the animation. With a start of 23 and both
      // `chance` and `y` at 0.9, the sum is 184, which is cut to 180.
      const end = Math.min(frames, peak + 70 + Math.floor(y * 60));
      // Every third piece flies wide and the others stay near the middle. With `x` at 0.9 that is
      // 168 or 76 to the side, and the middle third reaches 83.
      const aside = (x - 0.5) * (index % 3 === 0 ? 420 : 190);
      // With `chance` at 0.5 and 76 to the side, a piece rises from y 270 to the point 326, 145.
      // With `y` at 0.5 it lands at 345, 470.
      const top = [round(250 + aside, 0), round(230 - chance * 170, 0), 0];
      const landing = [round(250 + aside * 1.25 + (y - 0.5) * 50, 0), 470, 0];
      return layer(
        `piece ${index + 1}`,
        [
          group(
            index % 4 === 0 ? ellipse(5) : rectangle(8, 4.4, 1.2),
            fill(colors[index % colors.length] ?? "#FFFFFF"),
          ),
        ],
        {
          position: moving(
            [
              [start, [250, 270, 0]],
              [peak, top],
              [end, landing],
            ],
            { out: 0.3, in: 0.6 },
          ),
          rotation: moving(
            [
              [start, 0],
              [end, (index % 2 ? 360 : -360) * (1 + Math.round(chance * 3))],
            ],
            even,
          ),
          opacity: moving(
            [
              [end - 20, 100],
              [end, 0],
            ],
            even,
          ),
        },
        [start, end],
      );
    }),
  });
};

/** A ball on a ring, which makes one counterclockwise turn in each loop. */
const gameLoader = () =>
  animation({
    name: "loader",
    size: 63,
    rate: 60,
    frames: 47,
    layers: [
      layer(
        "ball",
        [group(ellipse(11, 11, 0, -24), fill("#35F3FA"))],
        {
          position: still([31.5, 31.5, 0]),
          rotation: moving(
            [
              [0, 0],
              [47, -360],
            ],
            even,
          ),
        },
        [0, 47],
      ),
      layer(
        "ring",
        [group(ellipse(48), stroke("#9263FF", 5))],
        { position: still([31.5, 31.5, 0]) },
        [0, 47],
      ),
    ],
  });

/** A heart with a width of 10, around the point 0, 0. */
const heartShape = shape([
  { at: [0, -2.6], into: [0.8, -1.5], outOf: [-0.8, -1.5] },
  { at: [-5, -1.4], into: [0, -3.2], outOf: [0, 2.6] },
  { at: [0, 4.8], into: [-2.2, -1.4], outOf: [2.2, -1.4] },
  { at: [5, -1.4], into: [0, 2.6], outOf: [0, -3.2] },
]);

const heart = () => {
  const red = fill("#FF524F");
  const small = Array.from({ length: 6 }, (_, index) => {
    // The six hearts are 60 degrees apart. The added 0.5 radians turn them all, so that none flies
    // exactly sideways.
    const angle = (index / 6) * 2 * Math.PI + 0.5;
    const away = (distance: number) => [
      round(18 + Math.cos(angle) * distance),
      round(18 + Math.sin(angle) * distance),
      0,
    ];
    // The small hearts appear at frame 6, when the big one is smallest, and fly from 5 to 14.5
    // units away from the middle. At 46 percent they are 4.6 wide, so they stay inside the square
    // of 36.
    return layer(
      `small heart ${index + 1}`,
      [group(heartShape, red)],
      {
        position: moving(
          [
            [6, away(5)],
            [30, away(14.5)],
          ],
          easeOut,
        ),
        scale: moving(
          [
            [6, [10, 10, 100]],
            [24, [46, 46, 100]],
          ],
          easeOut,
        ),
        opacity: moving([
          [6, 100],
          [20, 100],
          [31, 0],
        ]),
      },
      [6, 31],
    );
  });
  // Starts and ends at 190 percent, so the loop has no jump. The heart is then 19 wide, shrinks to
  // 11 and swells to 21.5 before it settles.
  const beat = moving(
    [
      [0, [190, 190, 100]],
      [6, [110, 110, 100]],
      [14, [215, 215, 100]],
      [21, [190, 190, 100]],
    ],
    easeBoth,
  );
  return animation({
    name: "heart",
    version: "5.6.3",
    size: 36,
    rate: 30,
    frames: 31,
    layers: [
      ...small,
      layer("heart", [group(heartShape, red)], { position: still([18, 18, 0]), scale: beat }, [0, 31]),
    ],
  });
};

export const animations = { processingSpinner, loadingIndicator, sparkles, confetti, gameLoader, heart };
