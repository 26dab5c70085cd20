/**
 * How the app was started. The page around the phone tells it in the address: `?justInstalled` on a new phone,
 * `?link=…` by this link, `?pressed=…` by a press on the notification with this id, `?opened` after the app had been
 * closed. The address loses these parameters, so that a reload is an ordinary start.
 */
const parameters = new URLSearchParams(window.location.search);

export const isJustInstalled = parameters.has("justInstalled");
export const launchLink = parameters.get("link");
export const pressedNotificationId = parameters.get("pressed");

if (isJustInstalled) localStorage.clear();
if (["justInstalled", "link", "pressed", "opened"].some((name) => parameters.has(name))) {
  // Session storage stands for the process of the app, and each of these begins a new one.
  sessionStorage.clear();
  window.history.replaceState(null, "", window.location.pathname);
}
