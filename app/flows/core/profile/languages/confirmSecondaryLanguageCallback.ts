import { createNavigationCallback } from "@/routes/createNavigationCallback";

export const confirmSecondaryLanguageCallback = createNavigationCallback<[]>();
