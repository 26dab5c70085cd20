/** Empty, because the catalogue shows these glyphs among the icons. */
export {};
