/**
 * Tells the native projects where updates come from and whose signature they must carry. Both are settings of the
 * build, UPDATES_URL and UPDATES_CERTIFICATE (a path in the project); without them the app takes no updates.
 */
const { version } = require("../package.json");

module.exports = (config) => {
  const { UPDATES_URL: url, UPDATES_CERTIFICATE: codeSigningCertificate } = process.env;
  if (url && !codeSigningCertificate)
    throw new Error("UPDATES_URL needs UPDATES_CERTIFICATE: updates must be signed.");
  const updates = url
    ? { url, codeSigningCertificate, codeSigningMetadata: { keyid: "main", alg: "rsa-v1_5-sha256" } }
    : { enabled: false };
  // An update goes to every build that differs in the last number only.
  const runtimeVersion = version.replace(/\d+$/, "x");
  return { ...config, runtimeVersion, updates: { ...updates, checkAutomatically: "NEVER" } };
};
