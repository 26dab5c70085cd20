import { PlioUtils } from "./plioUtils";
import { getRandomId } from "./randomValues";

/** One id for the native process, one for this run of the scripts in it. */
const appSessionIds = { nativeSessionId: PlioUtils.nativeSessionId, scriptSessionId: getRandomId() };

export const getAppSessionIds = () => appSessionIds;
