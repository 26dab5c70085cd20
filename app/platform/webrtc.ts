/** Peer connections and the microphone, in the types of the web standard. */
import type * as WebRtcStack from "react-native-webrtc";

type Stack = typeof WebRtcStack;

// The stack looks for its native half while it loads.
const stack = (): Stack => require("react-native-webrtc");

/** The connection plays the audio that it receives until it is closed. */
export const createPeerConnection = ({ iceServers, ...rest }: RTCConfiguration): RTCPeerConnection => {
  // A copy, because the package changes its configuration, and data from the server may be frozen.
  const configuration = { ...rest, iceServers: iceServers?.map((server) => ({ ...server })) };
  return new (stack().RTCPeerConnection)(configuration as never) as unknown as RTCPeerConnection;
};

export const openMicrophone = async (): Promise<MediaStream> =>
  (await stack().mediaDevices.getUserMedia({ audio: true, video: false })) as unknown as MediaStream;

/** Stops the tracks of the stream and releases the microphone. */
export const releaseStream = (stream: MediaStream): void => {
  for (const track of stream.getTracks()) track.stop();
  (stream as unknown as InstanceType<Stack["MediaStream"]>).release();
};
