/*
 * Makes one POST request and turns its outcome into a link action or null.
 */
import { restApi } from "@/api/restApi";
import { logAnything } from "@/logging/logAnything";
import { getDeviceId } from "@/platform/getDeviceId";
import type { LinkAction } from "./readLink";

type OpenedLink = { url?: string | null; install?: boolean; installReferrer?: string | null };

/** Reports an opened link or a new installation to the server, which returns what to do. It never fails. */
export const openLink = async ({
  url,
  install = false,
  installReferrer,
}: OpenedLink): Promise<LinkAction | null> => {
  // handleLinkOpen awaits this result even for links it has read itself, so a rejection would make
  // those fail too.
  try {
    const answer: unknown = await restApi("/public/open-link", null, "POST", {
      url: url || undefined,
      install,
      installReferrer: installReferrer || undefined,
      deviceId: getDeviceId(),
      betterLinks: true,
    });
    // A link of null is a valid answer and means there is nothing to do. Only an answer without
    // the field counts as a failure.
    if (typeof answer !== "object" || !answer || !("link" in answer)) throw { msg: "RES_NO_LINK" };
    return answer.link as LinkAction | null;
  } catch (err) {
    logAnything("UNEXPECTED_EVENT", { action: "REST", msg: "Failed to execute openLink", err, info: {} });
    return null;
  }
};
