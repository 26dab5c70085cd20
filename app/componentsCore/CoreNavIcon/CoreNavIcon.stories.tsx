/** The glyphs of headers show among the icons. */
export {};
