import { layOut, type Size } from "./layout";

const upright: Size = { width: 397, height: 834 };
const turned: Size = { width: 834, height: 397 };
const controls: Size = { width: 56, height: 0 };
const gap = 28;

const needed = (phones: Size[], { direction, scale }: ReturnType<typeof layOut>): Size => {
  const total = (sizes: number[]) => sizes.reduce((sum, size) => sum + size, 0);
  const widths = phones.map(({ width }) => width * scale + controls.width);
  const heights = phones.map(({ height }) => height * scale);
  return direction === "row"
    ? { width: total(widths) + gap, height: Math.max(...heights) }
    : { width: Math.max(...widths), height: total(heights) + gap };
};

test.each([
  ["a laptop", { width: 984, height: 640 }, [upright, upright], "row"],
  ["a low window", { width: 984, height: 560 }, [upright, upright], "row"],
  ["two turned phones", { width: 984, height: 640 }, [turned, turned], "column"],
  ["one turned phone", { width: 984, height: 640 }, [turned, upright], "row"],
  ["a large screen", { width: 2000, height: 1300 }, [upright, upright], "row"],
] as const)("%s shows both phones without scrolling", (_, space, phones, direction) => {
  const layout = layOut(space, [...phones], controls, gap);
  expect(layout.direction).toBe(direction);
  expect(layout.scale).toBeGreaterThan(0.5);
  expect(layout.scale).toBeLessThanOrEqual(1);
  const { width, height } = needed([...phones], layout);
  expect(width).toBeLessThanOrEqual(space.width + 0.01);
  expect(height).toBeLessThanOrEqual(space.height + 0.01);
});

test("a window too small for two readable phones shows them one below the other, each as wide as the window", () => {
  const layout = layOut({ width: 350, height: 500 }, [upright, upright], controls, gap);
  expect(layout.direction).toBe("column");
  expect(needed([upright, upright], layout).width).toBeCloseTo(350);
});
