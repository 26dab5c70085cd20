import { createPeerConnection } from "./webrtc";

/** Changes its configuration, as the real package does. */
class mockConnection {
  constructor(configuration: { iceServers: { urls?: unknown }[] }) {
    for (const server of configuration.iceServers) delete server.urls;
    configuration.iceServers = [];
  }
}
jest.mock("react-native-webrtc", () => ({ RTCPeerConnection: mockConnection }));

it("opens a connection with frozen servers", () => {
  const server = Object.freeze({ urls: "stun:a.example" });
  expect(() => createPeerConnection(Object.freeze({ iceServers: [server] }))).not.toThrow();
  expect(server.urls).toBe("stun:a.example");
});
