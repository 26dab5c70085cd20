/** Through these the avatar editor learns what was chosen in its pop-ups. */
import { createNavigationCallback } from "@/routes/createNavigationCallback";

export const confirmPurchaseCallback = createNavigationCallback<[{ avatarItemId: number }]>();
export const saveAvatarCallback = createNavigationCallback<[]>();
