import { createPeerConnection } from "./webrtc";

/** As the stack does it, before it opens the connection. */
class mockConnection {
  constructor(configuration: { iceServers: { urls?: unknown }[] }) {
    for (const server of configuration.iceServers) delete server.urls;
    configuration.iceServers = [];
  }
}
jest.mock("react-native-webrtc", () => ({ RTCPeerConnection: mockConnection }));

it("opens a connection with servers that nobody may change", () => {
  const server = Object.freeze({ urls: "stun:a.example" });
  expect(() => createPeerConnection(Object.freeze({ iceServers: [server] }))).not.toThrow();
  expect(server.urls).toBe("stun:a.example");
});
