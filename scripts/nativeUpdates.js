/**
 * Tells the native projects from where to get updates, and with which certificate they must be signed. Both are settings
 * of the build: UPDATES_URL and UPDATES_CERTIFICATE (a path in the project). Without them the app gets no updates.
 */
const { version } = require("../package.json");

module.exports = (config) => {
  const { UPDATES_URL: url, UPDATES_CERTIFICATE: codeSigningCertificate } = process.env;
  if (url && !codeSigningCertificate)
    throw new Error("UPDATES_URL needs UPDATES_CERTIFICATE: updates must be signed.");
  const updates = url
    ? { url, codeSigningCertificate, codeSigningMetadata: { keyid: "main", alg: "rsa-v1_5-sha256" } }
    : { enabled: false };
  // An update is for all builds whose versions differ only in the last number.
  const runtimeVersion = version.replace(/\d+$/, "x");
  return { ...config, runtimeVersion, updates: { ...updates, checkAutomatically: "NEVER" } };
};
