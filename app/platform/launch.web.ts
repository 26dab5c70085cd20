/**
 * How the app was started, as the page around the phone says it in the address: `?justInstalled` on a phone
 * that knows nothing yet, `?link=…` by that link, `?pressed=…` by a press on the notification with that id, `?opened`
 * after it had been closed. Said once: a reload is an ordinary start.
 */
const parameters = new URLSearchParams(window.location.search);

export const isJustInstalled = parameters.has("justInstalled");
export const launchLink = parameters.get("link");
export const pressedNotificationId = parameters.get("pressed");

if (isJustInstalled) localStorage.clear();
if (["justInstalled", "link", "pressed", "opened"].some((name) => parameters.has(name))) {
  // Each of them begins a process of its own.
  sessionStorage.clear();
  window.history.replaceState(null, "", window.location.pathname);
}
