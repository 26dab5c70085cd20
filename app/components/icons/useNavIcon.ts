/*
 * Memoizes the box style and the glyph geometry, so both keep their identity until an input
 * changes and can serve as effect dependencies.
 */
import { useMemo } from "react";
import { navIconContainer, navIconGeometry, type NavIconAlign, type NavIconPlace } from "./navIconGeometry";

export const useContainerStyle = (size: number, align: NavIconAlign) =>
  useMemo(() => navIconContainer(size, align), [size, align]);

export const useIconStyleValues = ({ icon, size, direction, align }: NavIconPlace) =>
  useMemo(() => navIconGeometry({ icon, size, direction, align }), [icon, size, direction, align]);
