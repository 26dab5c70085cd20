import { createNavigationCallback } from "@/routes/createNavigationCallback";

/** With this, the pop-up about an invited person sends a reminder through the list, which shows that it was sent. */
export const pokeInvitedUserCallback = createNavigationCallback<[userId: number]>();
