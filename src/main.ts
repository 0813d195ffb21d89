import { captureException } from "@/log/crash-reports";
import { keepAppOffline, reloadForNewRelease } from "@/phone/installed-app";
import { showStartFailure } from "@/phone/splash";
import { onUnhandledRejection } from "@/phone/uncaught-errors";
import { CookieStore } from "@/storage/cookie-store";
import { ImageUrlCache } from "@/storage/image-url-cache";
import { PersistenceManager } from "@/storage/persistence-manager";
import { loadTranslations } from "@/texts/translations";

onUnhandledRejection((reason) => captureException(reason, { tags: { captured_by: "unhandledrejection" } }));
reloadForNewRelease();

try {
  // The entry is small, so that the phone's storage opens while the rest of the code is still on its way.
  const [{ run }] = await Promise.all([
    import("./run"),
    PersistenceManager.open(),
    CookieStore.load(),
    ImageUrlCache.load(),
    loadTranslations(),
  ]);
  await run();
  keepAppOffline();
} catch (error) {
  captureException(error, { tags: { startup_error: "main" } });
  // The message catalogue may be what has failed to load.
  showStartFailure("Corvel couldn't start.", "Try again");
}
