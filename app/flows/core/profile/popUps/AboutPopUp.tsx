import { CorePopUp } from "@/componentsCore/popUp/CorePopUp";
import { noTr, skipTr, staticTr, t } from "@/translation/tr";

export const AboutPopUp = () => {
  const paragraphs = [
    staticTr(
      t(
        "{0} is the place where the next generation hangs out and plays together 👾 The games built on {1} are created by passionate indie developers from all over the world 🌏",
        { 0: noTr.ZINT, 1: noTr.ZINT },
      ),
    ),
    staticTr(
      t(
        "We're a tiny and passionate team. We love both building and playing games! We want to make it easy for anyone to build an amazing game that millions play together! We think games can be social and fun and bring our whole world together ❤️",
      ),
    ),
  ];
  return (
    <CorePopUp
      heading={staticTr(t("About {0}", { 0: noTr.ZINT }))}
      subheading={skipTr(paragraphs.join("\n\n"))}
      buttons={[{ type: "primary", variant: "default", label: staticTr(t("Close")) }]}
    />
  );
};
