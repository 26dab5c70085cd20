/** The other apps that a phone may have. Each opens the addresses that begin with `opens`. */
export const otherApps = [
  { name: "WhatsApp", opens: "whatsapp:" },
  { name: "Telegram", opens: "tg:" },
  { name: "Messenger", opens: "fb-messenger:" },
  { name: "X", opens: "twitter:" },
  { name: "Instagram", opens: "instagram:" },
  { name: "Snapchat", opens: "snapchat:" },
];

const names: Record<string, string> = {
  ...Object.fromEntries(otherApps.map(({ name, opens }) => [opens.slice(0, -1), name])),
  telegram: "Telegram",
  messenger: "Messenger",
  sms: "Messages",
  mailto: "Mail",
  tel: "Phone",
  store: "App store",
};

export const nameOfApp = (app: string) => names[app.toLowerCase()] ?? app;

/** The text that the other app would show: the one in the address, if there is one. */
export const readableText = (text: string) => {
  const [, carried] = /[?&](?:text|message|link|body|subject)=([^&]*)/.exec(text) ?? [];
  try {
    return carried === undefined ? text : decodeURIComponent(carried);
  } catch {
    return text;
  }
};
