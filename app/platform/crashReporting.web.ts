/** What a crash report would carry goes to the browser's own log, at its quietest level. */
export const setCrashReportUser = (userId: string): void => console.debug("crash report: user", userId);

export const setCrashReportAttributes = (attributes: Record<string, string>): void =>
  console.debug("crash report: attributes", attributes);

export const logToCrashReport = (line: string): void => console.debug("crash report:", line);
