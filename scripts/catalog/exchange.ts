/** Settings for the exchange of catalogs with the translation platform. */
export const filePaths = ["locale/en/messages.po"];

export const crowdinInfo = {
  projectName: "wendle",
  /** Belongs to whoever runs the exchange, never to the project. */
  apiV2Key: process.env.CROWDIN_API_V2_KEY,
};

/** Names of features that may stand inside a sentence, and how they are written there. */
export const processables: Readonly<Record<string, "lowercase">> = {
  "Friend Boost": "lowercase",
  "Quick Match": "lowercase",
  "Voice Chat": "lowercase",
  "Hello Message": "lowercase",
};
