/** A browser plays received audio only through an audio element. */
const elements = new Set<HTMLAudioElement>();
let outputId = "";

const routeOutput = async (element: HTMLAudioElement) => {
  // Some browsers do not let a page choose the output.
  if ("setSinkId" in element) await element.setSinkId(outputId);
};

/** Plays the tracks that the connection receives until it is closed. */
export const playReceivedAudio = (connection: RTCPeerConnection): (() => void) => {
  const element = new Audio();
  element.autoplay = true;
  const stream = new MediaStream();
  element.srcObject = stream;
  elements.add(element);
  // Not for the default output, because choosing one is slow.
  if (outputId) routeOutput(element).catch(() => undefined);
  connection.addEventListener("track", ({ track }) => {
    stream.addTrack(track);
    element.play().catch(() => undefined);
  });
  return () => {
    element.pause();
    element.srcObject = null;
    elements.delete(element);
  };
};

export const getAudioOutput = () => outputId;

export const setAudioOutput = async (id: string): Promise<void> => {
  outputId = id;
  await Promise.all([...elements].map(routeOutput));
};
