import { expect, onTestFinished, test } from "vitest";
import { phoneProfile } from "@/phone/profile";
import { formatDay, formatShortDay, formatSpokenDay } from "./format-day";

test.each([
  ["en-GB", "Wed, December 02", "Wed, Dec 02", "Wednesday, December 2"],
  ["it-IT", "Mer 2 dicembre", "Mer 2 dic", "Mercoledì 2 dicembre"],
])("a day in %s reads %s", (locale, ...texts) => {
  const profile = phoneProfile.get();
  onTestFinished(() => phoneProfile.set(profile));
  phoneProfile.set({ ...profile, locales: [locale] });
  const day = new Date(2026, 11, 2);
  expect([formatDay(day), formatShortDay(day), formatSpokenDay(day)]).toEqual(texts);
});
