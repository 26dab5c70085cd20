export type Size = { width: number; height: number };

/** Where a gradient begins and ends, as fractions of its box. At an angle of 0 it runs up, at 90 to the right. */
export const gradientLine = (angle: number, { width, height }: Size) => {
  const [across, up] = [Math.sin((angle * Math.PI) / 180), Math.cos((angle * Math.PI) / 180)];
  const halfLength = (Math.abs(width * across) + Math.abs(height * up)) / 2;
  const [x, y] = [(across * halfLength) / width, (up * halfLength) / height];
  return { start: { x: 0.5 - x, y: 0.5 + y }, end: { x: 0.5 + x, y: 0.5 - y } };
};
