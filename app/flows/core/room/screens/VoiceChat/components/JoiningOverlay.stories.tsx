import { JoiningOverlay } from "./JoiningOverlay";

export default { title: "room/JoiningOverlay" };

export const Default = {
  name: "default",
  render: () => <JoiningOverlay avatar={[338, 106, 333, 672, 340, 365, 354, 267, 580, 565, 495, 473]} />,
};
