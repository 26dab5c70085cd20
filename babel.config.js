/** Replaces `import()` by `require` for Jest, which cannot run it. */
const importByRequire = ({ template }) => {
  const build = template.expression("Promise.resolve().then(() => require(FILE))");
  const Import = ({ parentPath }) => parentPath.replaceWith(build({ FILE: parentPath.node.arguments[0] }));
  return { visitor: { Import } };
};

module.exports = (api) => {
  api.cache(true);
  return {
    presets: [["babel-preset-expo", { disableDeepImportWarnings: true }]],
    env: { test: { plugins: [importByRequire] } },
  };
};
