/** Turns a request into a notification of the phone. */
import { brandColor } from "@/config/brandColor";
import {
  getDisplayedNotifications,
  setNotificationCategories,
  type LocalNotification,
  type NotificationMessage,
} from "@/platform/notifications";
import { platform } from "@/platform/platform";
import { noTr, skipTr } from "@/translation/tr";
import type { DisplayRequest } from "./notificationIds";

type DynamicNotificationProps = Pick<LocalNotification, "id" | "largeIcon"> & {
  messages?: NotificationMessage[];
};

const refuse = (msg: string): never => {
  throw { msg };
};

const makeLine = ({
  title,
  body = "",
  notificationData: push = {},
}: DisplayRequest): NotificationMessage => ({
  person: { id: push.senderId, name: title || skipTr(noTr.ZINT), icon: push.avatarUrl },
  text: body,
  timestamp: Date.now(),
});

/** The messages that the thread's notification shows now. There are none once the user has dismissed it. */
const getThread = async (threadKey: string): Promise<NotificationMessage[]> => {
  // On iOS a notification shows a single message: the newest one replaces the one before.
  if (platform.OS === "ios") return [];
  const thread = (await getDisplayedNotifications()).find(({ id }) => id === threadKey);
  if (!thread) return [];
  return thread.conversation?.messages ?? refuse("INVALID_THREAD_NOTIFICATION");
};

const getDynamicNotificationProps = async (request: DisplayRequest): Promise<DynamicNotificationProps> => {
  const { threadKey, collapseKey: id, avatarUrl, imageUrl } = request.notificationData ?? {};
  if (threadKey) return { id: threadKey, messages: [...(await getThread(threadKey)), makeLine(request)] };
  if (avatarUrl) return { id, messages: [makeLine(request)] };
  return { id, largeIcon: imageUrl };
};

const check = ({ title, body, notificationData: push = {} }: DisplayRequest) => {
  if (!title && !body) refuse("TITLE_OR_BODY_MISSING");
  if (push.threadKey && push.collapseKey) refuse("USE_EITHER_COLLAPSE_KEY_OR_THREAD_KEY");
  if (push.imageUrl && push.avatarUrl) refuse("USE_EITHER_IMAGE_URL_OR_AVATAR_URL");
  if (push.threadKey && !push.avatarUrl) refuse("AVATAR_URL_MISSING");
};

/** On iOS a notification gets its buttons from a category. Only the categories that were set last are known. */
const setCategory = async (buttons: NonNullable<DisplayRequest["actions"]>) => {
  const id = buttons.map(({ key }) => key).join(",");
  await setNotificationCategories([{ id, buttons }]);
  return id;
};

export const getDisplayNotificationConfig = async (request: DisplayRequest): Promise<LocalNotification> => {
  const { channelId, title, body, notificationData, sound, actions: buttons, id } = request;
  check(request);
  const { messages, ...props } = await getDynamicNotificationProps(request);
  const categoryId = platform.OS === "ios" && buttons?.length ? await setCategory(buttons) : undefined;
  if (props.id && id) refuse("USE_EITHER_ID_OR_CUSTOM_ID");
  return {
    ...props,
    id: props.id ?? id,
    channelId,
    title,
    body,
    data: notificationData,
    importance: "high",
    color: brandColor,
    smallIcon: "icon_plio",
    sound,
    buttons,
    categoryId,
    conversation: messages && { userName: "Me", messages },
  };
};
