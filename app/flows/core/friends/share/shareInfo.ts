/** What a screen lets people share: a text with a link, or a picture. */
import type { Avatar } from "@/referenceData/avatar";
import type { IconName } from "@/components/icons/icons";
import type { QrCodeParams } from "@/routes/routes";

type PreviewImage =
  | { type: "image"; source: string | null }
  | { type: "avatar"; avatar: Avatar | null | undefined }
  | { type: "groupEmoji"; emoji: string };

type Common = {
  /** Drawn in a small badge on every target. */
  shareAppBadgeIcon: Extract<IconName, "invite" | "shareCut">;
  /** Begins the names under which failures are logged. */
  logPrefix: string;
  shareSource: string;
  /** One showing of a screen; null where nobody counts them. */
  shareOpenUuid: string | null;
};

/** Both or neither: whoever has no link yet can share nothing. */
export type SharedLink = { link: string; linkKey: string } | { link?: undefined; linkKey?: undefined };

export type MsgShareInfo = Common &
  SharedLink & {
    type: "MSG";
    /** Goes to other apps, the link included. */
    msg: string;
    title: string;
    previewTitle: string;
    previewImage: PreviewImage;
    explanation?: string;
    qrCode?: QrCodeParams;
  };

export type ImgShareInfo = Common & {
  type: "IMG";
  linkKey: string;
  /** Address of the picture. */
  img: string;
};

export type ShareInfo = MsgShareInfo | ImgShareInfo;
