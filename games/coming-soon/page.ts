/** Stands in for every game that nobody has built yet. Its address says which one. */
import { meetApp, tellApp } from "../kit/page/app";

const about = new URLSearchParams(window.location.search);
const title = about.get("title") ?? "This game";
document.title = title;
document.querySelector("h1")!.textContent = title;
document.querySelector("img")!.src = about.get("preview") ?? "";

/** There is no state to wait for. */
const showPage = () => {
  tellApp({ type: "ON_STATE_SYNC" });
  tellApp({ type: "ON_CHANGE" });
};

meetApp({
  command: ({ type }) => {
    if (type === "READY_TO_REQUEST_STATE_SYNC") showPage();
  },
  server: () => undefined,
});
