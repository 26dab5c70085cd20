import { getHost, httpAddress } from "@/config/stage";
import { requestJson } from "./requestJson";

/** A REST call outside of ducks. The caller gives the token; paths with "/public/" need none. */
export const restApi = async (
  path: string,
  token?: string | null,
  method = "GET",
  body?: unknown,
  version = "v1",
): Promise<any> => {
  const host = getHost(path === "functions/wendle-logger" ? "functions" : "api");
  const { isOk, json } = await requestJson(httpAddress(host, `/${version}${path}`), {
    token,
    method,
    body: body === undefined ? undefined : JSON.stringify(body),
  });
  if (!isOk) throw { msg: "Response was not 200", err: json };
  return json;
};
