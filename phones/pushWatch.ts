/** What a person is to notice wakes a closed app; all else it learns when it starts. */
const isUrgent = (push: string) => /PUSH_CONNECT_ROOM_SOCKET|PUSH_CREATE_LOCAL_NOTIFICATION/.test(push);

/** The phone stays in touch with the push service while the app is closed, and until it has come back. */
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
    /** The app listens for itself, at this address. */
    end: (joinedAddress: string) => {
      address = joinedAddress;
      service?.close();
      service = undefined;
    },
  };
};
