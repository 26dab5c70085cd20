/**
 * The context of crash reports; never pass secrets. These functions do nothing yet: the app has no crash-reporting
 * service.
 */
export const setCrashReportUser = (_userId: string): void => undefined;

export const setCrashReportAttributes = (_attributes: Record<string, string>): void => undefined;

/** Adds a line about what happened before the crash. */
export const logToCrashReport = (_line: string): void => undefined;
