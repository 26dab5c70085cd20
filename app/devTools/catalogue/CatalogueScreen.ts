/*
 * Makes the catalogue's screen from the running catalogue and gives it key-value storage, where it
 * keeps the open story.
 */
import { keyValueStorage } from "@/platform/keyValueStorage";
import { view } from "./registry";

const { getItem, setItem } = keyValueStorage;

export const CatalogueScreen = view!.makeScreen({ getItem, setItem });
