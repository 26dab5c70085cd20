/** Only calls and notifications start a closed app. It fetches everything else when it starts. */
const isUrgent = (push: string) => /PUSH_CONNECT_ROOM_SOCKET|PUSH_CREATE_LOCAL_NOTIFICATION/.test(push);

/** Receives the pushes of an app while that is closed, until it is connected to the push service again. */
export const createPushWatch = (wake: (push: string) => void) => {
  let address: string | undefined;
  let service: WebSocket | undefined;

  return {
    begin: () => {
      if (!address) return;
      service?.close();
      service = new WebSocket(address);
      service.addEventListener("message", ({ data }) => {
        if (isUrgent(String(data))) wake(String(data));
      });
    },
    /** The app is connected to the push service itself, at this address. */
    end: (joinedAddress: string) => {
      address = joinedAddress;
      service?.close();
      service = undefined;
    },
  };
};
