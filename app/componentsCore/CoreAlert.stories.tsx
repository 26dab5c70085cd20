import { skipTr } from "@/translation/tr";
import { CoreAlert } from "./alerts/CoreAlert";
import { doNothing, StoryColumn } from "./StoryColumn";

export default { title: "CoreAlert" };

const press = { onPress: doNothing, onDismiss: doNothing };
const withButton = { ...press, ctaLabel: skipTr("CTA button") };

export const All = {
  name: "all",
  render: () => (
    <StoryColumn>
      <CoreAlert mode="DEFAULT" icon="mute" body={skipTr("Default")} {...withButton} />
      <CoreAlert mode="ERR" icon="mute" body={skipTr("Danger")} {...withButton} />
      <CoreAlert mode="SUCCESS" icon="mute" body={skipTr("Success")} {...withButton} />
      <CoreAlert
        mode="SUCCESS"
        icon="mute"
        body={skipTr("Two lines of text, two lines of text, two lines of text")}
        {...withButton}
      />
      <CoreAlert
        mode="SUCCESS"
        icon="mute"
        body={skipTr(
          "Three lines of text, three lines of text, three lines of text, three lines of text, three lines of text",
        )}
        {...withButton}
      />
      <CoreAlert mode="SUCCESS" body={skipTr("No icon")} {...withButton} />
      <CoreAlert mode="SUCCESS" body={skipTr("No CTA")} {...press} />
      <CoreAlert mode="SUCCESS" body={skipTr("No dismiss")} onPress={doNothing} />
      <CoreAlert mode="SUCCESS" body={skipTr("No tap")} />
    </StoryColumn>
  ),
};
