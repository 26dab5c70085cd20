const alias = { "^@/(.*)$": "<rootDir>/app/$1" };

module.exports = {
  projects: [
    {
      displayName: "app",
      preset: "jest-expo/android",
      testMatch: ["<rootDir>/app/**/*.test.ts?(x)"],
      moduleNameMapper: alias,
    },
    {
      displayName: "backend",
      testEnvironment: "node",
      testMatch: ["<rootDir>/{backend,scripts,phones,games}/**/*.test.ts"],
      moduleNameMapper: alias,
    },
  ],
};
