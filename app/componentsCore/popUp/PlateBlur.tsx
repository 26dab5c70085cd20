/** Nothing on phones: a blur is too slow on Android, where a translucent layer has to do. */
export const PlateBlur = () => null;
