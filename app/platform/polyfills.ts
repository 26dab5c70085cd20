/** What the phones' script runtime lacks of the web's: addresses, text encoding, streams, lazily loaded parts. */
import "expo";
