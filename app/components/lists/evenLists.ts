/** Only browsers need other numbers than the usual: see `evenLists.web.ts`. */
export {};
