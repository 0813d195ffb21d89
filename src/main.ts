import { tellStartFailure } from "@/app/start-failure";
import { captureException } from "@/log/crash-reports";
import { keepAppOffline, reloadForNewRelease } from "@/phone/installed-app";
import { hadUser } from "@/phone/last-user";
import { launchPicture } from "@/phone/launch-picture";
import { onUnhandledRejection } from "@/phone/uncaught-errors";
import { CookieStore } from "@/storage/cookie-store";
import { ImageUrlCache } from "@/storage/image-url-cache";
import { hasOldData } from "@/storage/old-data";
import { PersistenceManager } from "@/storage/persistence-manager";
import { loadTranslations } from "@/texts/translations";
import "./languages/languages";

onUnhandledRejection((reason) => captureException(reason, { tags: { captured_by: "unhandledrejection" } }));
reloadForNewRelease();

/** Not awaited at the top of the file: what it loads shares code with this one and would wait for it in turn. */
async function main(): Promise<void> {
  try {
    launchPicture.show();
    // Who signs in later, or can't load it now, gets it then.
    if (hadUser()) import("@/app/home-part").catch(() => undefined);
    // The entry is small, so that the phone's storage opens while the rest of the code is still on its way.
    const [{ run }, isOldDataLeft] = await Promise.all([
      import("./run"),
      PersistenceManager.open().then(hasOldData),
      CookieStore.load(),
      ImageUrlCache.load(),
      loadTranslations(),
    ]);
    await run(isOldDataLeft);
    keepAppOffline();
  } catch (error) {
    captureException(error, { tags: { startup_error: "main" } });
    tellStartFailure();
  }
}

void main();
