import { CookieStore } from "@/storage/cookie-store";
import { COOKIES_PREFIX } from "./constants";

interface Named {
  id: string;
  name: string;
}

/** Keeps the name under which a shortcut was recorded. */
export const saveOriginalName = ({ id, name }: Named): void =>
  CookieStore.set(`${COOKIES_PREFIX}${id}`, name);

export const retrieveOriginalName = ({ id, name }: Named): Named => ({
  id,
  name: CookieStore.get(`${COOKIES_PREFIX}${id}`) || name,
});
