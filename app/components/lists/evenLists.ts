/** Phones keep the usual settings of lists; `evenLists.web.ts` has those of browsers. */
export {};
