import type { PermissionAnswer } from "@/platform/permissions";

/** After the app has asked the user, "denied" counts as a refusal, even if the phone could ask again. */
export const readPermissionStatus = (answer: PermissionAnswer, { wasAsked }: { wasAsked: boolean }) => {
  if (answer === "granted") return "AUTHORIZED";
  if (answer === "blocked" || (answer === "denied" && wasAsked)) return "DENIED";
  return answer === "denied" ? "UNDETERMINED" : "RESTRICTED";
};
