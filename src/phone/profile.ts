import { type ObservedValue, observedValue } from "./observed-value";

export interface PhoneProfile {
  system: "android" | "ios";
  /** The API level on Android, the major version on iOS. */
  version: number;
  isTablet: boolean;
  /** An Amazon Kindle, which has no geofences. */
  isKindle: boolean;
  isScreenReaderOn: boolean;
  isDarkMode: boolean;
  /** The user wants things to be where they are, not to fly in. */
  isMotionReduced: boolean;
  /** The user's preferred locales, best first. */
  locales: readonly string[];
  insets: Insets;
  /** Chosen in the address, in place of the phone that the browser runs on. */
  isSimulated: boolean;
}

export interface Insets {
  top: number;
  right: number;
  bottom: number;
  left: number;
}

/** The users of a real service have the phones that they have. */
declare const __IS_FOR_SERVICE__: boolean;

interface BrowserFacts {
  userAgent: string;
  languages: readonly string[];
  /** Coarse pointer and at least 600 points on the shorter side. */
  isLargeTouchScreen: boolean;
  isDarkMode: boolean;
  isMotionReduced: boolean;
  insets: Insets;
  /** The query of the address, in which a person or a test can choose another phone: `?phone=ios&tablet=1`. */
  search: string;
}

const DEFAULT_VERSIONS = { android: 34, ios: 17 };

/** What the bars and notches of a simulated phone cover. */
const SIMULATED_INSETS: Record<PhoneProfile["system"], Insets> = {
  android: { top: 24, right: 0, bottom: 0, left: 0 },
  ios: { top: 47, right: 0, bottom: 34, left: 0 },
};

export function profileFromBrowser(facts: BrowserFacts): PhoneProfile {
  const setting = new URLSearchParams(facts.search);
  const flag = (name: string, fallback: boolean) =>
    setting.has(name) ? setting.get(name) === "1" : fallback;

  const chosen = setting.get("phone");
  const isApple = /iPhone|iPad|iPod|Macintosh/.test(facts.userAgent);
  const system = chosen === "ios" || chosen === "android" ? chosen : isApple ? "ios" : "android";
  const isSimulated = system === chosen;
  const locale = setting.get("locale");
  return {
    system,
    version: Number(setting.get("version")) || DEFAULT_VERSIONS[system],
    isTablet: flag("tablet", /iPad/.test(facts.userAgent) || facts.isLargeTouchScreen),
    isKindle: flag("kindle", /Kindle|Silk|\bKF[A-Z]{2,}\b/.test(facts.userAgent)),
    isScreenReaderOn: flag("reader", false),
    isDarkMode: flag("dark", facts.isDarkMode),
    isMotionReduced: facts.isMotionReduced,
    locales: locale ? [locale] : facts.languages,
    insets: isSimulated ? SIMULATED_INSETS[system] : facts.insets,
    isSimulated,
  };
}

function measureInsets(): Insets {
  const probe = document.createElement("div");
  const sides = ["top", "right", "bottom", "left"] as const;
  probe.style.cssText = `position:fixed;visibility:hidden;${sides
    .map((side) => `padding-${side}:env(safe-area-inset-${side},0px)`)
    .join(";")}`;
  document.body.append(probe);
  const style = getComputedStyle(probe);
  const read = (side: string) => Number.parseFloat(style.getPropertyValue(`padding-${side}`)) || 0;
  const insets = { top: read("top"), right: read("right"), bottom: read("bottom"), left: read("left") };
  probe.remove();
  return insets;
}

function readBrowser(): BrowserFacts {
  const matches = (query: string) => window.matchMedia?.(query).matches ?? false;
  return {
    userAgent: navigator.userAgent,
    languages: navigator.languages ?? [navigator.language],
    isLargeTouchScreen: matches("(pointer: coarse)") && Math.min(screen.width, screen.height) >= 600,
    isDarkMode: matches("(prefers-color-scheme: dark)"),
    isMotionReduced: matches("(prefers-reduced-motion: reduce)"),
    insets: measureInsets(),
    search: __IS_FOR_SERVICE__ ? "" : location.search,
  };
}

export const phoneProfile: ObservedValue<PhoneProfile> = observedValue(profileFromBrowser(readBrowser()));

const followBrowser = () => phoneProfile.set(profileFromBrowser(readBrowser()));
for (const event of ["resize", "languagechange"]) window.addEventListener(event, followBrowser);
for (const preference of ["(prefers-color-scheme: dark)", "(prefers-reduced-motion: reduce)"]) {
  window.matchMedia?.(preference).addEventListener?.("change", followBrowser);
}

export const isIos = () => phoneProfile.get().system === "ios";

/** What the phone says itself, in its own language. */
export const inPhoneLanguage = <Text>(texts: Record<"en" | "it", Text>): Text =>
  texts[phoneProfile.get().locales[0]?.startsWith("it") ? "it" : "en"];
