import { expect, it } from "vitest";
import { profileFromBrowser } from "./profile";

const facts = {
  userAgent: "Mozilla/5.0 (Linux; Android 14; Pixel 8)",
  languages: ["en-GB"],
  isLargeTouchScreen: false,
  isDarkMode: false,
  isMotionReduced: false,
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
  search: "",
};

it.each([
  [{}, { system: "android", isTablet: false, isScreenReaderOn: false, locales: ["en-GB"] }],
  [{ userAgent: "Mozilla/5.0 (iPhone; CPU iPhone OS 17_0)" }, { system: "ios", isTablet: false }],
  [{ userAgent: "Mozilla/5.0 (X11; Linux x86_64)" }, { system: "android" }],
  [{ isLargeTouchScreen: true }, { isTablet: true, isKindle: false }],
  [{ userAgent: "Mozilla/5.0 (Linux; Android 9; KFMAWI) Silk/108" }, { isKindle: true }],
  [
    { search: "?phone=ios&tablet=1&reader=1&locale=it-IT&version=15" },
    { system: "ios", isTablet: true, isScreenReaderOn: true, locales: ["it-IT"], version: 15 },
  ],
])("knows the phone by %o", (changes, expected) => {
  expect(profileFromBrowser({ ...facts, ...changes })).toMatchObject(expected);
});
