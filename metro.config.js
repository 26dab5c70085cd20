const { getDefaultConfig } = require("expo/metro-config");

const config = getDefaultConfig(__dirname);

// Watching the backend's data and the builds would only cost time.
const escaped = __dirname.replace(/[\\^$.*+?()[\]{}|/]/g, "\\$&");
config.resolver.blockList = [config.resolver.blockList]
  .flat()
  .concat(new RegExp(`^${escaped}[\\\\/](\\.cache|dist)[\\\\/]`));

// In browsers, emoji come from a font of this type.
config.resolver.assetExts.push("woff2");

// Runs a module when it is first used, not when a file that imports it loads. This makes the start of the app faster.
const { getTransformOptions } = config.transformer;
config.transformer.getTransformOptions = async (...args) => {
  const options = await getTransformOptions(...args);
  return { ...options, transform: { ...options.transform, inlineRequires: true } };
};

module.exports = config;
