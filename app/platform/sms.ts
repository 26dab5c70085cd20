import * as SMS from "expo-sms";

export const isSmsAvailable = (): Promise<boolean> => SMS.isAvailableAsync();

/** Opens the composer with this text and no recipients. */
export const composeSms = async (body: string): Promise<void> => {
  await SMS.sendSMSAsync([], body);
};
