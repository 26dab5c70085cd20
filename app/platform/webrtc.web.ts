import { playReceivedAudio } from "./remoteAudio.web";

export const createPeerConnection = (configuration: RTCConfiguration): RTCPeerConnection => {
  const connection = new RTCPeerConnection(configuration);
  const stopAudio = playReceivedAudio(connection);
  const close = connection.close.bind(connection);
  // Closing by hand fires no event that could end the playing.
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
