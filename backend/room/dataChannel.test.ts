/** The room server's own tests once more, with phones that speak over a data channel. */
import "./roomServer.test";

jest.mock("ws", () => ({
  ...jest.requireActual("ws"),
  __esModule: true,
  get default() {
    return jest.requireActual("./testing/DataChannelPhone").DataChannelPhone;
  },
}));
