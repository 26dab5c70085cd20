/** Updates all elements with `data-clock`: the time of day, or the time since the milliseconds in the attribute. */
const pad = (value: number) => String(value).padStart(2, "0");

const { hourCycle } = new Intl.DateTimeFormat(navigator.language, { hour: "numeric" }).resolvedOptions();
const has24Hours = hourCycle?.startsWith("h2");

/** With 12 or 24 hours, as the app shows it in this browser. */
export const timeOfDay = (now = new Date()) => {
  const hours = now.getHours();
  return `${has24Hours ? hours : hours % 12 || 12}:${pad(now.getMinutes())}`;
};

export const timeSince = (from: number, now = Date.now()) => {
  const seconds = Math.max(0, Math.floor((now - from) / 1000));
  const hours = Math.floor(seconds / 3600);
  const minutes = Math.floor(seconds / 60) % 60;
  return `${hours ? `${hours}:${pad(minutes)}` : minutes}:${pad(seconds % 60)}`;
};

const update = () => {
  for (const clock of document.querySelectorAll<HTMLElement>("[data-clock]"))
    clock.textContent = clock.dataset.clock ? timeSince(Number(clock.dataset.clock)) : timeOfDay();
};

export const startClocks = () => {
  update();
  setInterval(update, 1000);
};
