import { expect, onTestFinished, test } from "vitest";
import { phoneProfile } from "@/phone/profile";
import { nameDay, nameShortDay, nameSpokenDay } from "./format-day";

test.each([
  ["en-GB", "Wed, December 02", "Wed, Dec 02", "Wednesday, December 2"],
  ["it-IT", "Mer 2 dic", "Mer 2 dic", "Mercoledì 2 dicembre"],
])("a day in %s reads %s", (locale, ...texts) => {
  const profile = phoneProfile.get();
  onTestFinished(() => phoneProfile.set(profile));
  phoneProfile.set({ ...profile, locales: [locale] });
  const day = new Date(2026, 11, 2);
  expect([nameDay(day), nameShortDay(day), nameSpokenDay(day)]).toEqual(texts);
});
