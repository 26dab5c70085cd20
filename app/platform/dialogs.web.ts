import type { Dialog } from "./dialogs.types";

const style = `
  .phone-dialog { box-sizing: border-box; max-width: min(348px, 100% - 32px); border: 0; border-radius: 28px;
    padding: 24px 24px 16px; color: #f1edf9; background: #2b2340; font: 14px/20px system-ui, sans-serif;
    box-shadow: 0 12px 40px #0008; }
  .phone-dialog::backdrop { background: #0009; }
  .phone-dialog h2 { margin: 0 0 12px; font: 500 20px/26px system-ui, sans-serif; }
  .phone-dialog p { margin: 0 0 12px; color: #cbc3db; white-space: pre-line; overflow-wrap: anywhere; }
  .phone-dialog menu { display: flex; flex-flow: row wrap; justify-content: flex-end; gap: 4px; margin: 0; padding: 0; }
  .phone-dialog button { border: 0; border-radius: 20px; padding: 10px 12px; color: #cbb2ff; background: none;
    font: 600 14px/20px system-ui, sans-serif; cursor: pointer; }
  .phone-dialog button:hover, .phone-dialog button:focus-visible { background: #cbb2ff22; outline: none; }
  .phone-dialog button[data-style="destructive"] { color: #ff9aa8; }
`;

const element = <Tag extends keyof HTMLElementTagNameMap>(tag: Tag, text = "") =>
  Object.assign(document.createElement(tag), { textContent: text });

/** Drawn by the page, because a browser's own dialogs stop everything else, even the sound. */
export const showDialog = ({ title, message, buttons }: Dialog): void => {
  const dialog = element("dialog");
  dialog.className = "phone-dialog";
  dialog.setAttribute("aria-label", title);
  dialog.append(element("style", style), element("h2", title));
  if (message) dialog.append(element("p", message));

  const menu = element("menu");
  for (const { text, style: look = "default", onPress } of buttons) {
    const button = element("button", text);
    button.dataset.style = look;
    button.addEventListener("click", () => {
      dialog.remove();
      onPress?.();
    });
    menu.append(button);
  }
  dialog.append(menu);
  dialog.addEventListener("cancel", (event) => event.preventDefault());
  // The browser closes it all the same if Escape is pressed again. It opens again, because the app needs an answer.
  dialog.addEventListener("close", () => dialog.isConnected && dialog.showModal());
  document.body.append(dialog);
  dialog.showModal();
};
