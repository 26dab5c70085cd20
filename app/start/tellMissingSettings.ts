import { getMissingSettings } from "@/config/missingSettings";
import { showDialog } from "@/platform/dialogs";

/** Otherwise a build that was given no servers only looks as if the connection were lost, for ever. */
export const tellMissingSettings = () => {
  const missing = getMissingSettings();
  if (!missing.length) return;
  const message = `"extra" in app.json lacks ${missing.join(", ")}. BUILDING.md says what belongs there.`;
  console.warn(message);
  showDialog({ title: "This build is not complete", message, buttons: [{ text: "OK" }] });
};
