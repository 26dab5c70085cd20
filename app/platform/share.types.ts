export type ShareContent = {
  title?: string;
  message?: string;
  /** Address of an image, a data address included. */
  image?: string;
  mimeType?: string;
  fileName?: string;
};

export type ShareApp = "WHATSAPP" | "MESSENGER" | "TELEGRAM" | "TWITTER" | "INSTAGRAM" | "SNAPCHAT";
