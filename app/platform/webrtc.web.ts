import { playReceivedAudio } from "./remoteAudio.web";

export const createPeerConnection = (configuration: RTCConfiguration): RTCPeerConnection => {
  const connection = new RTCPeerConnection(configuration);
  const stopAudio = playReceivedAudio(connection);
  const close = connection.close.bind(connection);
  // `close` fires no event on its own side, so the audio is stopped here.
  connection.close = () => {
    close();
    stopAudio();
  };
  return connection;
};

export const openMicrophone = (): Promise<MediaStream> =>
  navigator.mediaDevices.getUserMedia({ audio: true, video: false });

export const releaseStream = (stream: MediaStream): void => {
  for (const track of stream.getTracks()) track.stop();
};
