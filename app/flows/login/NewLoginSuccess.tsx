/** Confetti for somebody who has just arrived. There is none yet. */
export const NewLoginSuccess = () => null;
