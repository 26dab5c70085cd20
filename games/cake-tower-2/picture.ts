/** Draws the picture of a finished cake that players share. */
import { getHeight, getTop, TABLE, type Tower } from "../cake-tower/rules";
import { createBakery, drawCandle, drawTable } from "../cake-tower/cake";
import { colors, makeSprite, paintNight, write } from "../kit/page/art";
import { t } from "../kit/page/tr";

const WIDTH = 360;
const LAYER = 34;
const SHARPNESS = 2;
const ABOVE = 180;
const BELOW = 90;
/** Higher cakes are drawn smaller. */
const HIGHEST = 560;

export const paintCake = (tower: Tower): string => {
  const high = (getHeight(tower) + 1) * LAYER;
  const scale = Math.min(1, HIGHEST / high);
  const height = ABOVE + high * scale + BELOW;
  const drawLayer = createBakery(SHARPNESS);
  const picture = makeSprite(WIDTH, height, SHARPNESS, (context) => {
    paintNight(context, WIDTH, height);
    write(context, String(getHeight(tower)), WIDTH / 2, 56, { size: 64 });
    write(context, t("My cake on {0}", { 0: "Plio" }), WIDTH / 2, 104, { size: 16, color: colors.mauve });
    drawTable(context, WIDTH, height - BELOW, BELOW);
    context.translate(WIDTH / 2, height - BELOW);
    context.scale(scale, scale);
    const wide = (WIDTH * 0.84) / TABLE;
    const toX = (left: number) => (left - TABLE / 2) * wide;
    for (const [layer, { left, width }] of tower.layers.entries())
      drawLayer(
        context,
        { x: toX(left), y: -(layer + 1) * LAYER, width: width * wide, height: LAYER },
        layer,
      );
    const { left, width } = getTop(tower);
    drawCandle(context, toX(left + width / 2), -high, 0);
  });
  return picture.toDataURL("image/png");
};
