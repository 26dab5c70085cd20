import type { growingField as growingFieldOnPhones } from "./growingField";

export const growingField = { fieldSizing: "content" } as typeof growingFieldOnPhones;
