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
  /** The first part of the names under which failures are logged. */
  logPrefix: string;
  shareSource: string;
  /** Identifies one opening of a share screen. Null where openings are not counted. */
  shareOpenUuid: string | null;
};

/** Both are missing as long as there is no link. Until then nothing can be shared. */
export type SharedLink = { link: string; linkKey: string } | { link?: undefined; linkKey?: undefined };

export type MsgShareInfo = Common &
  SharedLink & {
    type: "MSG";
    /** The text for other apps, which includes the link. */
    msg: string;
    title: string;
    previewTitle: string;
    previewImage: PreviewImage;
    explanation?: string;
    qrCode?: QrCodeParams;
  };

export type ImgShareInfo = Common & {
  type: "IMG";
  /** Of the game that has made the picture. Only counts the shares, so it may be missing. */
  linkKey: string | undefined;
  /** Address of the picture. */
  img: string;
};

export type ShareInfo = MsgShareInfo | ImgShareInfo;
