import { CorePopUp } from "@/componentsCore/popUp/CorePopUp";
import { describeWayToStore } from "@/componentsCore/gate/storePage";
import { noTr, staticTr, t } from "@/translation/tr";

export const AutoUpdateErrorPopUp = () => (
  <CorePopUp
    heading={staticTr(t("Whoops! {0} couldn't auto update", { 0: noTr.PLIO }))}
    subheading={describeWayToStore()}
    buttons={[{ type: "primary", variant: "default", label: staticTr(t("Okay")) }]}
  />
);
