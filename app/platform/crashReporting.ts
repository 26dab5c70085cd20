/**
 * The context that a crash report carries; nothing secret goes in here. No crash-reporting service is part of this
 * build, so on phones nothing comes of it yet.
 */
export const setCrashReportUser = (_userId: string): void => undefined;

export const setCrashReportAttributes = (_attributes: Record<string, string>): void => undefined;

/** A line that tells what happened before. */
export const logToCrashReport = (_line: string): void => undefined;
