import type { PermissionAnswer } from "@/platform/permissions";

/** How the app names the phone's answer. One that was asked for counts, even where the phone could ask again. */
export const readPermissionStatus = (answer: PermissionAnswer, { wasAsked }: { wasAsked: boolean }) => {
  if (answer === "granted") return "AUTHORIZED";
  if (answer === "blocked" || (answer === "denied" && wasAsked)) return "DENIED";
  return answer === "denied" ? "UNDETERMINED" : "RESTRICTED";
};
