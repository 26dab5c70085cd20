/** Requests and sockets, for the modules of React Native and Expo. */
import { answer, expoModules } from "./answers";
import type { SharedObject } from "./expo";
import { type Answer, outside, type Request, type Socket } from "./outside";
import { emit } from "./reactNative";
import { isAndroid } from "./screen";
import { attempt, later } from "./tasks";

const toBytes = (text: string) => Uint8Array.from(atob(text), (letter) => letter.charCodeAt(0));
const toBase64 = (bytes: Uint8Array) => btoa(Array.from(bytes, (byte) => String.fromCharCode(byte)).join(""));
const request = (what: Request, hear: (answer: Answer) => void) =>
  // Copies the bytes, because the app must get an array of its own engine.
  outside.fetch(what, (news) => attempt(() => hear({ ...news, body: new Uint8Array(news.body) })));

expoModules.ExpoFetchModule = {
  NativeResponse: (Class: typeof SharedObject) =>
    class extends Class {
      bodyUsed = false;
      answer?: Answer;
      get _rawHeaders() {
        return this.answer?.headers ?? [];
      }
      get status() {
        return this.answer?.status ?? -1;
      }
      get statusText() {
        return this.answer?.statusText ?? "";
      }
      get url() {
        return this.answer?.url ?? "";
      }
      get redirected() {
        return false;
      }
      startStreaming = async () => this.answer?.body;
      cancelStreaming = async () => undefined;
      arrayBuffer = async () => this.answer?.body.buffer;
      text = async () => new TextDecoder().decode(this.answer?.body);
    },
  NativeRequest: (Class: typeof SharedObject) =>
    class extends Class {
      private end?: () => void;
      constructor(private response: SharedObject & { answer?: Answer }) {
        super();
      }
      start(url: string, { method, headers }: Request, body?: Uint8Array) {
        return new Promise<void>((resolve, reject) => {
          this.end = request({ url, method, headers, body }, (news) => {
            if (news.error) return reject(Object.assign(new Error(news.error), { code: "ERR_FETCH" }));
            this.response.answer = news;
            resolve();
            later(() => this.response.emit("readyForJSFinalization"));
          });
        });
      }
      cancel = async () => this.end?.();
    },
};

type Query = Omit<Request, "body"> & { data?: { string?: string; base64?: string }; responseType: string };
const open = new Map<number, () => void>();
const sendRequest = (id: number, { data, responseType, ...query }: Query) => {
  const body = data?.base64 === undefined ? data?.string : toBytes(data.base64);
  const end = request({ ...query, body }, (news) => {
    open.delete(id);
    if (news.error) return emit("didCompleteNetworkResponse", [id, news.error, false]);
    emit("didReceiveNetworkResponse", [id, news.status, Object.fromEntries(news.headers), news.url]);
    const text = responseType === "base64" ? toBase64(news.body) : new TextDecoder().decode(news.body);
    emit("didReceiveNetworkData", [id, text]);
    emit("didCompleteNetworkResponse", [id, null, false]);
  });
  open.set(id, end);
};
let lastRequest = 0;
answer("Networking", {
  sendRequest: isAndroid
    ? (method, url, id, headers, data, responseType) =>
        sendRequest(id, { method, url, headers, data, responseType })
    : (query, done) => {
        done(++lastRequest);
        sendRequest(lastRequest, { ...query, headers: Object.entries(query.headers) });
      },
  abortRequest: (id) => open.get(id)?.(),
});

const sockets = new Map<number, Socket>();
answer("WebSocketModule", {
  connect: (url, protocols, _options, id) =>
    void sockets.set(
      id,
      outside.openSocket(url, protocols ?? [], ({ event, ...news }) => emit(event, { id, ...news })),
    ),
  send: (data, id) => sockets.get(id)?.send(data),
  sendBinary: (data, id) => sockets.get(id)?.send(data, true),
  close: (code, _reason, id) => sockets.get(id)?.close(code),
});
