/** Android dims what lies below a plate; it has no blur that costs little. */
export const PlateBlur = () => null;
