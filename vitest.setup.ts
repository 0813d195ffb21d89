import "@/features";
import "@/icons/all-glyphs";
import "@/languages/languages";
import { afterAll, vi } from "vitest";
import { setAnalyticsClient } from "@/log/analytics";
import { setCrashReportClient } from "@/log/crash-reports";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { screens } from "@/navigation/screen-table";
import { stackHost } from "@/navigation/stack-host";
import { appState } from "@/phone/app-state";
import { notePlatformTime, resetClock } from "@/phone/clock";
import { clearTable, TABLES } from "@/phone/database";
import { setDialogsAside } from "@/phone/dialogs";
import { isNetworkOnline } from "@/phone/network";
import type { ObservedValue } from "@/phone/observed-value";
import { phoneProfile } from "@/phone/profile";
import { keyboardHeight, windowSize } from "@/phone/window";
import { PersistenceManager } from "@/storage/persistence-manager";

// Test files share the modules. Each leaves them to the next as a phone on which the app has just been installed.

function keep<T>(value: ObservedValue<T>): () => void {
  const before = value.get();
  return () => value.set(before);
}
const phone = [phoneProfile, appState, isNetworkOnline, windowSize, keyboardHeight];
const restorePhone = phone.map((value) => keep(value as ObservedValue<unknown>));
const shippedScreens = new Map(screens);

function forgetReports(): void {
  for (const connect of [setAnalyticsClient, setCrashReportClient]) {
    // A client is given also what was sent before it came.
    connect(() => undefined);
    connect(undefined);
  }
}

async function clearDisk(): Promise<void> {
  PersistenceManager.clearAllStorage();
  // The last sealed values may still be on their way to the disk, and nobody could read them without their key.
  await Promise.all(TABLES.filter((table) => table !== "device-keys").map(clearTable));
}

afterAll(async () => {
  vi.restoreAllMocks();
  vi.useRealTimers();
  vi.unstubAllGlobals();
  // Code that is still on its way when a file ends would be missing for all others.
  await vi.dynamicImportSettled();
  resetClock();
  notePlatformTime(Date.now());
  for (const restore of restorePhone) restore();
  // As a sign-out does: it ends the lock, and what waits for it.
  await corvelNavigate.goToAuth();
  // Pages that are drawn alone aren't the sign-in page, which tells little.
  await stackHost.commands.setStackRoot(screenIds.login, []);
  setDialogsAside()(false);
  document.body.replaceChildren();
  screens.clear();
  // By loaders of their own, or the next file would get the screens as this one has wrapped them.
  for (const [id, load] of shippedScreens) screens.set(id, () => load());
  forgetReports();
  await clearDisk();
});
