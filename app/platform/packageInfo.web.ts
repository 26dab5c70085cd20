const SYSTEM_WEB_VIEW = "com.google.android.webview";

export const PackageInfo = {
  /** Games run in this browser, so its version counts as that of the web view. */
  getPackageVersionName: async (packageId: string): Promise<string | null> =>
    packageId === SYSTEM_WEB_VIEW ? (/Chrom\w+\/([\d.]+)/.exec(navigator.userAgent)?.[1] ?? null) : null,
};
