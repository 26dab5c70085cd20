const preset = require("jest-expo/android/jest-preset");

const alias = { "^@/(.*)$": "<rootDir>/app/$1" };

// These ship ES modules to React Native, which Node cannot read as they are.
const modern = "immer|redux/|react-redux|";

const setupFilesAfterEnv = ["<rootDir>/jest.setup.js"];

module.exports = {
  // A test that loads the whole app compiles it first, on a fresh clone with nothing kept from before.
  testTimeout: 120_000,
  projects: [
    {
      displayName: "app",
      preset: "jest-expo/android",
      setupFilesAfterEnv,
      resolver: "react-native-worklets/jest/resolver",
      testMatch: ["<rootDir>/app/**/*.test.ts?(x)"],
      moduleNameMapper: alias,
      globals: { navigator: { product: "ReactNative" } },
      transformIgnorePatterns: preset.transformIgnorePatterns.map((pattern) =>
        pattern.replace("(.pnpm|", `(.pnpm|${modern}`),
      ),
    },
    {
      displayName: "backend",
      testEnvironment: "node",
      setupFilesAfterEnv,
      testMatch: ["<rootDir>/{backend,scripts,phones,games}/**/*.test.ts"],
      moduleNameMapper: alias,
    },
  ],
};
