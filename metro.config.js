const { getDefaultConfig } = require("expo/metro-config");

const config = getDefaultConfig(__dirname);

// What the backend keeps while it runs is no source; watching it would only cost time.
const escaped = __dirname.replace(/[\\^$.*+?()[\]{}|/]/g, "\\$&");
config.resolver.blockList = [config.resolver.blockList]
  .flat()
  .concat(new RegExp(`^${escaped}[\\\\/](\\.cache|dist)[\\\\/]`));

// The browser's emoji come as a font of this kind.
config.resolver.assetExts.push("woff2");

// A module runs when something of it is first used, not when a file that names it loads: the start needs few of them.
const { getTransformOptions } = config.transformer;
config.transformer.getTransformOptions = async (...args) => {
  const options = await getTransformOptions(...args);
  return { ...options, transform: { ...options.transform, inlineRequires: true } };
};

module.exports = config;
