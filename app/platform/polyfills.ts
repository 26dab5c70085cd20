/** Adds what the phones' script engine lacks. `URL`, `TextEncoder`, streams and lazy imports come with Expo. */
import "./toSorted";
import "expo";
