/*
 * Stacks the helper button in its default and danger variants for the component catalogue, each
 * one enabled and then disabled, so that the two states can be compared directly. Presses go to a
 * handler that does nothing.
 */
import { skipTr } from "@/translation/tr";
import { CoreButtonHelper } from "./buttons/CoreButtonHelper";
import { doNothing, StoryColumn } from "./StoryColumn";

export default { title: "CoreButtonHelper" };

export const All = {
  name: "all",
  render: () => (
    <StoryColumn>
      <CoreButtonHelper variant="default" label={skipTr("Default")} onPress={doNothing} />
      <CoreButtonHelper variant="default" label={skipTr("Default disabled")} onPress={doNothing} disabled />
      <CoreButtonHelper variant="danger" label={skipTr("Danger")} onPress={doNothing} />
      <CoreButtonHelper variant="danger" label={skipTr("Danger disabled")} onPress={doNothing} disabled />
    </StoryColumn>
  ),
};
