/** Settings for the exchange of catalogs with the translation platform. */
export const filePaths = ["locale/en/messages.po"];

export const crowdinInfo = {
  projectName: "wendle",
  /** The personal key of the developer who runs the exchange. Never commit it. */
  apiV2Key: process.env.CROWDIN_API_V2_KEY,
};

/** Names of features, and how to write them within a sentence. */
export const processables: Readonly<Record<string, "lowercase">> = {
  "Friend Boost": "lowercase",
  "Quick Match": "lowercase",
  "Voice Chat": "lowercase",
  "Hello Message": "lowercase",
};
