import { jsonHeaders } from "@/config/stage";
import { fetchInTime } from "@/utils/fetchInTime";

type JsonRequest = { token?: string | null; method: string; body?: string };

export const requestJson = (address: string, { token, method, body }: JsonRequest) => {
  const headers = { ...jsonHeaders, ...(token && { Authorization: `Bearer ${token}` }) };
  return fetchInTime(address, { method, headers, body }, async (answer) => {
    const json: unknown = await answer.json();
    return { isOk: answer.status >= 200 && answer.status <= 299, json };
  });
};
