import { fromFeatures, setFeatures } from "./fromFeatures";

it("a call that comes before the features are connected is made once they are", () => {
  const sendOnDeviceDeactivated = jest.fn();
  fromFeatures.sendOnDeviceDeactivated();
  expect(fromFeatures.getUserRoomState()).toBe("LOBBY");
  setFeatures({
    getUserRoomState: () => "IN_ROOM",
    sendOnDeviceDeactivated,
    sendOnAccountDeleted: jest.fn(),
    sendOnUpdateLocalUser: jest.fn(),
  });
  expect(sendOnDeviceDeactivated).toHaveBeenCalledTimes(1);
  fromFeatures.sendOnDeviceDeactivated();
  expect(sendOnDeviceDeactivated).toHaveBeenCalledTimes(2);
  expect(fromFeatures.getUserRoomState()).toBe("IN_ROOM");
});
