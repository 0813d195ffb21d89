import { CookieStore } from "@/storage/cookie-store";
import { PersistenceManager } from "@/storage/persistence-manager";

/** The entry is small, so that the phone's storage opens while the rest of the code is still on its way. */
const [{ run }] = await Promise.all([import("./run"), PersistenceManager.open(), CookieStore.load()]);

const page = document.getElementById("root");
if (page) await run(page);
