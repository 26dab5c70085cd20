/** A browser plays received audio only through an element; without one it does not even decode it. */
const elements = new Set<HTMLAudioElement>();
let outputId = "";

const routeOutput = async (element: HTMLAudioElement) => {
  // Not every browser lets a page choose.
  if ("setSinkId" in element) await element.setSinkId(outputId);
};

/** Plays the tracks that the connection receives until it is closed. */
export const playReceivedAudio = (connection: RTCPeerConnection): (() => void) => {
  const element = new Audio();
  element.autoplay = true;
  const stream = new MediaStream();
  element.srcObject = stream;
  elements.add(element);
  // The usual output needs no choosing, which takes the browser a while.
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
