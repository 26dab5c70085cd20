/** Updates all elements with `data-clock`: the time of day, or the time since the milliseconds in the attribute. */
const pad = (value: number) => String(value).padStart(2, "0");

export const timeOfDay = (now = new Date()) => `${now.getHours()}:${pad(now.getMinutes())}`;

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
