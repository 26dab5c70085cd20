/*
 * Stacks the icon button in its cta and danger variants for the component catalogue, enabled above
 * disabled. The same icon throughout leaves variant and state as the differences.
 */
import { CoreButtonIcon } from "./buttons/CoreButtonIcon";
import { doNothing, StoryColumn } from "./StoryColumn";

export default { title: "CoreButtonIcon" };

export const All = {
  name: "all",
  render: () => (
    <StoryColumn>
      <CoreButtonIcon variant="cta" icon="checkmark" onPress={doNothing} />
      <CoreButtonIcon variant="cta" icon="checkmark" onPress={doNothing} disabled />
      <CoreButtonIcon variant="danger" icon="checkmark" onPress={doNothing} />
      <CoreButtonIcon variant="danger" icon="checkmark" onPress={doNothing} disabled />
    </StoryColumn>
  ),
};
