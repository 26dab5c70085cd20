/**
 * How the app was started, as the page around the phone says it in the address: `?justInstalled` on a phone
 * that knows nothing yet, `?link=…` by that link. Said once: a reload is an ordinary start.
 */
const parameters = new URLSearchParams(window.location.search);

export const isJustInstalled = parameters.has("justInstalled");
export const launchLink = parameters.get("link");

if (isJustInstalled) localStorage.clear();
if (isJustInstalled || launchLink) {
  // Both begin a process of their own.
  sessionStorage.clear();
  window.history.replaceState(null, "", window.location.pathname);
}
