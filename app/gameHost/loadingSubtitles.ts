/*
 * Keeps a fixed list of joking texts and hands out a translated copy of it. The `msg` calls run
 * once, when the module loads, but `t` and `staticTr` run again for each call of the function, so
 * a caller that keeps the array also keeps the translations of that moment.
 */
import { msg, staticTr, t } from "@/translation/tr";

/**
 * The order is kept, so an index stands for the same joke in each result.
 */
const subtitles = [
  msg("Prioritizing Llamas"),
  msg("Importing elevator music"),
  msg("Dusting off old code"),
  msg("Locating required pixels"),
  msg("Does anyone actually read this?"),
  msg("Sequencing particles"),
  msg("Finding new ways to arrange pixels"),
  msg("Finishing my cup of coffee"),
  msg("Integrating avatars"),
  msg("Initializing tap to win function"),
  msg("Spinning the hamster wheel"),
  msg("Removing datachips"),
  msg("Initializing flux capacitor"),
  msg("Gathering the Rohirrim"),
  msg("Loading OOOF sound effect"),
  msg("Fetching new loading message"),
  msg("Checking the outer beacon"),
  msg("Initializing meme generator"),
  msg("Activating tractor beam"),
  msg("Entering warp"),
  msg("Pre-caching shaders"),
  msg("Loading motivational playlist"),
  msg("Opening tesseract portal"),
  msg("Usurping the throne"),
  msg("Hatching dragon eggs"),
  msg("Starting training montage"),
  msg("Joining Nova Corps"),
  msg("Armouring up"),
  msg("Releasing the hounds"),
  msg("Seasoning chicken dinner"),
];

/** Jokes about what the app is doing while a game loads. */
export const getLoadingSubtitles = () => subtitles.map((subtitle) => staticTr(t(subtitle)));
