/** How the editor's pop-ups answer it. */
import { createNavigationCallback } from "@/routes/createNavigationCallback";

export const confirmPurchaseCallback = createNavigationCallback<[{ avatarItemId: number }]>();
export const saveAvatarCallback = createNavigationCallback<[]>();
