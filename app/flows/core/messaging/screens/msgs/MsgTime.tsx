/*
 * Shows when a message was created, as tiny right-aligned text; the formatting is left to the
 * shared time hook.
 */
import { PlioText } from "@/components/PlioText";
import { skipTr } from "@/translation/tr";
import { usePlioMsgCreatedAtFormatted } from "../../msgTime";

export const MsgTime = ({ createdAt }: { createdAt: string }) => (
  <PlioText type="micro" color="nobel" align="right">
    {skipTr(usePlioMsgCreatedAtFormatted(createdAt).createdTimeFormatted)}
  </PlioText>
);
