import { getMissingSettings } from "@/config/missingSettings";
import { showDialog } from "@/platform/dialogs";

/** Warns if the build lacks the addresses of its servers. Otherwise it would look like a lost connection. */
export const tellMissingSettings = () => {
  const missing = getMissingSettings();
  if (!missing.length) return;
  const message = `"extra" in app.json lacks ${missing.join(", ")}. BUILDING.md says what belongs there.`;
  console.warn(message);
  showDialog({ title: "This build is not complete", message, buttons: [{ text: "OK" }] });
};
