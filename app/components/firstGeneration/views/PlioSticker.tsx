import { useEffect, useState } from "react";
import { Image, type ImageProps, type ImageStyle, type StyleProp } from "react-native";
import { useTypedSelector } from "@/store/useTypedSelector";
import { nerroUrlFromSlug } from "@/config/mediaUrls";

type PlioStickerProps = Pick<ImageProps, "resizeMode"> & {
  /** An address, or the name of a file in the image folder of the game `appId`. */
  contentSlug: string;
  appId?: number | null;
  fixedWidth: number;
  /** For screen readers. */
  label?: string;
  customStyle?: StyleProp<ImageStyle>;
};

/** Its height follows from the picture's proportions. Until the phone knows them, nothing shows. */
export const PlioSticker = ({
  contentSlug,
  appId,
  resizeMode = "stretch",
  fixedWidth,
  label,
  customStyle,
}: PlioStickerProps) => {
  const folder = useTypedSelector((state) => state.entities.allApps.get(appId)?.imageFolderSlug);
  const isAddress = contentSlug.startsWith("https://") || !folder;
  const uri = isAddress ? contentSlug : nerroUrlFromSlug(`img/apps/${folder}/${contentSlug}`);

  const [height, setHeight] = useState(0);
  useEffect(() => {
    let isWanted = true;
    Image.getSize(
      uri,
      (imageWidth, imageHeight) => {
        if (isWanted) setHeight((fixedWidth * imageHeight) / imageWidth);
      },
      () => undefined,
    );
    return () => {
      isWanted = false;
    };
  }, [fixedWidth, uri]);

  return (
    <Image
      accessible={label !== undefined}
      aria-label={label}
      source={{ uri, cache: "force-cache" }}
      resizeMode={resizeMode}
      style={[{ width: fixedWidth, height }, customStyle]}
    />
  );
};
