/*
 * Tells the user that today's friend requests are used up; there is nothing to choose.
 */
import { CorePopUp } from "@/componentsCore/popUp/CorePopUp";
import { staticTr, t } from "@/translation/tr";

export const TooManyFriendRequestsPopUp = () => (
  <CorePopUp
    heading={staticTr(t("You're out of friend requests for today"))}
    subheading={staticTr(t("Play a game. You'll be able to make more friends tomorrow 😄"))}
  />
);
