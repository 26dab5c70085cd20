/** What the phones' script engine lacks: addresses, text encoding, streams and lazily loaded parts come with Expo. */
import "./toSorted";
import "expo";
