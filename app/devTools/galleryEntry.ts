import type { ReactNode } from "react";

/** One component in one state. Each file in `gallery/` exports a list of them under the name `gallery`. */
export type GalleryEntry = { name: string; render: () => ReactNode };
