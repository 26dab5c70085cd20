/** Small pieces that fly apart and fade: sparks, drops, crumbs. */
type Spark = {
  x: number;
  y: number;
  right: number;
  down: number;
  age: number;
  life: number;
  size: number;
  color: string;
};

type Burst = { colors: string[]; count?: number; speed?: number; size?: number; life?: number };

/**
 * Shared by all bursts of one `createSparks`: with 390 alive, a burst of 18 adds only 10.
 */
const MOST = 400;

export const createSparks = (gravity = 420) => {
  let sparks: Spark[] = [];
  return {
    burst: (x: number, y: number, { colors, count = 18, speed = 190, size = 3.5, life = 0.8 }: Burst) => {
      for (let made = 0; made < count && sparks.length < MOST; made++) {
        const angle = Math.random() * 2 * Math.PI;
        // Between 30% and 100% of `speed`, so that the pieces spread out instead of forming a
        // ring.
        const fast = speed * (0.3 + Math.random() * 0.7);
        sparks.push({
          x,
          y,
          right: Math.cos(angle) * fast,
          down: Math.sin(angle) * fast - speed * 0.35,
          age: 0,
          life: life * (0.6 + Math.random() * 0.4),
          size: size * (0.5 + Math.random() * 0.5),
          color: colors[made % colors.length]!,
        });
      }
    },
    draw: (context: CanvasRenderingContext2D, seconds: number) => {
      // Ages the pieces as well as dropping the old ones, so call `draw` just once per frame.
      // Whatever remains has `left` above 0.
      sparks = sparks.filter((spark) => (spark.age += seconds) < spark.life);
      for (const spark of sparks) {
        spark.down += gravity * seconds;
        spark.x += spark.right * seconds;
        spark.y += spark.down * seconds;
        const left = 1 - spark.age / spark.life;
        // Opaque for the first half of its life, then fading: with a quarter left, alpha is 0.5.
        context.globalAlpha = Math.min(1, left * 2);
        context.fillStyle = spark.color;
        context.beginPath();
        context.arc(spark.x, spark.y, spark.size * (0.4 + 0.6 * left), 0, 2 * Math.PI);
        context.fill();
      }
      // The caller goes on drawing with the same context, which would otherwise stay faded.
      context.globalAlpha = 1;
    },
  };
};
