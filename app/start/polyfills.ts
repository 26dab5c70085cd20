/**
 * What the phones' script runtime lacks of the web's: addresses, text encoding, streams, lazily loaded parts.
 * A runtime that has them keeps its own.
 */
import "expo";
