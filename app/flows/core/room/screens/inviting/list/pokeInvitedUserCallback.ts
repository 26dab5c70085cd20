import { createNavigationCallback } from "@/routes/createNavigationCallback";

/** Lets the pop-up about somebody who was invited poke them through the list, which shows it. */
export const pokeInvitedUserCallback = createNavigationCallback<[userId: number]>();
