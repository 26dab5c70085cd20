import { ThreeInvitesChallengeBanner } from "../../challenge/ThreeInvitesChallengeBanner";

export default { title: "friends/Challenge Banner", component: ThreeInvitesChallengeBanner };

const THREE_DAYS = 72 * 60 * 60;

export const Completed = { args: { installCount: 3, secondsLeft: 0 } };
export const Over = { args: { installCount: 2, secondsLeft: 0 } };
export const ZeroInvites = { args: { installCount: 0, secondsLeft: THREE_DAYS } };
