/** Tells iPhones and the App Store which data the app collects, and what it does in the background. */
const { withInfoPlist } = require("expo/config-plugins");

const collected = [
  "Name",
  "EmailAddress",
  "UserID",
  "DeviceID",
  // The list of friends.
  "Contacts",
  "EmailsOrTextMessages",
  "OtherUserContent",
  // The games that users have played, and with whom.
  "GameplayContent",
  "ProductInteraction",
  "OtherDiagnosticData",
  // Languages, country and installed partner apps.
  "OtherDataTypes",
];

const describe = (type) => ({
  NSPrivacyCollectedDataType: `NSPrivacyCollectedDataType${type}`,
  NSPrivacyCollectedDataTypeLinked: true,
  NSPrivacyCollectedDataTypeTracking: false,
  NSPrivacyCollectedDataTypePurposes: ["NSPrivacyCollectedDataTypePurposeAppFunctionality"],
});

module.exports = (config) => {
  const privacyManifests = { NSPrivacyTracking: false, NSPrivacyCollectedDataTypes: collected.map(describe) };
  return withInfoPlist({ ...config, ios: { ...config.ios, privacyManifests } }, (project) => {
    // The package for background tasks adds "fetch", which the app does not use.
    const modes = project.modResults.UIBackgroundModes;
    project.modResults.UIBackgroundModes = modes.filter((mode) => mode !== "fetch");
    return project;
  });
};
