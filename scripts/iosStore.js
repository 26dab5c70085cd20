/** What iPhones and their store are told: what the app collects, all of it to do its work, and what it does unseen. */
const { withInfoPlist } = require("expo/config-plugins");

const collected = [
  "Name",
  "EmailAddress",
  "UserID",
  "DeviceID",
  // Who is friends with whom.
  "Contacts",
  "EmailsOrTextMessages",
  "OtherUserContent",
  // Who played what with whom.
  "GameplayContent",
  "ProductInteraction",
  "OtherDiagnosticData",
  // Languages, country, which partner apps there are.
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
    // The package for background tasks asks for "fetch", which nobody uses.
    const modes = project.modResults.UIBackgroundModes;
    project.modResults.UIBackgroundModes = modes.filter((mode) => mode !== "fetch");
    return project;
  });
};
