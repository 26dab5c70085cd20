const { getDefaultConfig } = require("expo/metro-config");

const config = getDefaultConfig(__dirname);

// What the backend keeps while it runs is no source; watching it would only cost time.
const escaped = __dirname.replace(/[\\^$.*+?()[\]{}|/]/g, "\\$&");
config.resolver.blockList = [config.resolver.blockList]
  .flat()
  .concat(new RegExp(`^${escaped}[\\\\/](\\.cache|dist)[\\\\/]`));

module.exports = config;
