import { v4 as createId } from "uuid";
import { smallValues } from "./small-values";

const KEY = "corvel-phone-id";

function readId(): string {
  const id = smallValues.get(KEY) ?? createId();
  smallValues.set(KEY, id);
  return id;
}

/** Tells this phone from the others of its user, for as long as the browser keeps the app's data. */
export const phoneId = readId();
