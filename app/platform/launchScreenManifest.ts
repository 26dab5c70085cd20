/** The native projects and the frame of the phone in the browser show the same picture. */
export const launchScreenManifest = {
  backgroundColor: "#150b30",
  logo: { width: 150, height: 149 },
} as const;
