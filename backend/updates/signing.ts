/** The key that signs updates, made on this machine at the first publication; phones ship its certificate. */
import { createSign } from "node:crypto";
import { existsSync, mkdirSync, readFileSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import {
  convertCertificateToCertificatePEM,
  convertKeyPairToPEM,
  generateKeyPair,
  generateSelfSignedCodeSigningCertificate,
} from "@expo/code-signing-certificates";

const keyFile = (folder: string) => join(folder, "keys", "private-key.pem");
export const certificateFile = (folder: string) => join(folder, "keys", "certificate.pem");

/**
 * Does nothing once a key exists, so it can run before each publication. Replacing the key would
 * break updates for phones that ship the old certificate.
 */
export const ensureKeys = (folder: string) => {
  if (existsSync(keyFile(folder))) return;
  const keyPair = generateKeyPair();
  const validityNotBefore = new Date();
  // A copy, because setFullYear changes the date in place and would move the start of the ten
  // years too.
  const validityNotAfter = new Date(validityNotBefore);
  validityNotAfter.setFullYear(validityNotBefore.getFullYear() + 10);
  const certificate = generateSelfSignedCodeSigningCertificate({
    keyPair,
    validityNotBefore,
    validityNotAfter,
    commonName: "Plio",
  });
  mkdirSync(join(folder, "keys"), { recursive: true });
  writeFileSync(certificateFile(folder), convertCertificateToCertificatePEM(certificate));
  // The key is written last, since its presence is what counts as finished above. If writing the
  // certificate fails, the next call makes both again.
  writeFileSync(keyFile(folder), convertKeyPairToPEM(keyPair).privateKeyPEM, { mode: 0o600 });
};

/** The value of the "expo-signature" header for this text. */
export const signText = (folder: string, text: string): string => {
  // Signs the UTF-8 bytes of the text, so the response must send exactly this text. Throws if no
  // key has been made yet.
  const signature = createSign("RSA-SHA256")
    .update(text, "utf8")
    .sign(readFileSync(keyFile(folder)), "base64");
  return `sig="${signature}", keyid="main", alg="rsa-v1_5-sha256"`;
};
