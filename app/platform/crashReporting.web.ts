/** Writes to the browser's console what a crash report would contain. */
export const setCrashReportUser = (userId: string): void => console.debug("crash report: user", userId);

export const setCrashReportAttributes = (attributes: Record<string, string>): void =>
  console.debug("crash report: attributes", attributes);

export const logToCrashReport = (line: string): void => console.debug("crash report:", line);
