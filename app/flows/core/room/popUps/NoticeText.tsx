import { useAtomValue } from "jotai";
import type { ReactNode } from "react";
import { orientationAnyLandscapeAtom } from "@/components/orientation/orientationAtoms";
import { PlioText } from "@/components/PlioText";
import { rel } from "@/components/tokens/sizes";

type NoticeTextProps = { isFirst?: boolean; children: ReactNode };

/** A paragraph on a card about the running game. */
export const NoticeText = ({ isFirst = false, children }: NoticeTextProps) => {
  const isLandscape = useAtomValue(orientationAnyLandscapeAtom);
  return (
    <PlioText
      type="helper"
      color="lightGrey"
      align={isLandscape ? "left" : "center"}
      customStyle={!isFirst && { marginTop: rel(16) }}
    >
      {children}
    </PlioText>
  );
};
