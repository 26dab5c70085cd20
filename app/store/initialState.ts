export const initialState = {};
export type State = typeof initialState;
