import { tellFrame } from "./phoneFrame.web";

export const isSmsAvailable = async (): Promise<boolean> => true;

export const composeSms = async (body: string): Promise<void> =>
  tellFrame({ type: "otherAppOpened", app: "sms", text: body });
