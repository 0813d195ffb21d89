import { tellStartFailure, translateStart } from "@/app/start-failure";
import { captureException } from "@/log/crash-reports";
import { prepareCalendar } from "@/phone/calendar";
import { watchClock } from "@/phone/clock";
import { keepAppOffline, watchForMissingCode } from "@/phone/installed-app";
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
watchForMissingCode();
watchClock(hadUser());

/** A function, since a top-level `await` would never end: the loaded files import from this one and wait for it. */
async function main(): Promise<void> {
  try {
    const picture = launchPicture.show();
    // The phone's storage opens while the rest of the code is still loading.
    const opening = PersistenceManager.open().then(hasOldData);
    // A user who was signed in will need the home's code. It loads with the sign-in if it doesn't now.
    if (hadUser()) {
      // All the code keeps the phone busy for a while.
      await picture;
      prepareCalendar();
      import("@/app/home-part").catch(() => undefined);
    }
    const [{ run }, isOldDataLeft] = await Promise.all([
      import("./run"),
      opening,
      CookieStore.load(),
      ImageUrlCache.load(),
      loadTranslations().then(translateStart),
    ]);
    await run(isOldDataLeft);
    keepAppOffline();
  } catch (error) {
    captureException(error, { tags: { startup_error: "main" } });
    tellStartFailure();
  }
}

void main();
