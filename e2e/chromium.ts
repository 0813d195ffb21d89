import { accessSync, constants } from "node:fs";
import { delimiter, join } from "node:path";
import { type Browser, chromium } from "playwright-core";

const NAMES = ["chromium", "chromium-browser", "google-chrome", "google-chrome-stable"];

function findChromium(): string {
  const folders = (process.env.PATH ?? "").split(delimiter);
  const candidates = [
    process.env.CHROMIUM_PATH ?? "",
    ...NAMES.flatMap((name) => folders.map((folder) => join(folder, name))),
  ];
  const found = candidates.find((path) => {
    try {
      accessSync(path, constants.X_OK);
      return path !== "";
    } catch {
      return false;
    }
  });
  if (found) return found;
  throw new Error(
    "No Chromium found: install your system's package `chromium`, or name one in CHROMIUM_PATH.",
  );
}

/** With each window, Chromium starts a page for its address bar, and keeps a process ready for a next site. */
const UNSEEN_PAGES = [
  "WebUIOmniboxPopup",
  "WebUIOmniboxFullPopup",
  "WebUIOmniboxAimPopup",
  "SpareRendererForSitePerProcess",
  "ScriptStreaming",
];

/** What Playwright switches off itself. A second list of such names takes the place of its own. */
const SWITCHED_OFF = [
  "AvoidUnnecessaryBeforeUnloadCheckSync",
  "DestroyProfileOnBrowserClose",
  "HttpsUpgrades",
  "HttpsFirstBalancedModeAutoEnable",
  "LensOverlay",
  "MediaRouter",
  "PaintHolding",
  "SuppressFullscreenFromUnfocusedView",
  "ThirdPartyStoragePartitioning",
  "AvoidCorsURLLoaderRestartOnRedirect",
  "TcpPortRandomizationWin",
  "OptimizationHints",
  "NetworkTimeServiceQuerying",
  "AimEnabled",
  "PreconnectToSearch",
  "msForceBrowserSignIn",
  "msEdgeUpdateLaunchServicesPreferredVersion",
];

/**
 * While a tool looks on, the browser wants to know the place of every error and request, even of an error that code only
 * keeps ready. Without this it would read whole files again for that, which no phone does.
 */
const KNOWS_PLACES = "--js-flags=--no-enable-lazy-source-positions";

/** Makes a journey a third quicker. Speed figures compare with an empty page, and take the browser as it comes. */
export const QUICK_START = [
  `--disable-features=${[...SWITCHED_OFF, ...UNSEEN_PAGES].join()}`,
  // A journey ends before code that the browser makes faster has paid for that.
  `${KNOWS_PLACES} --no-maglev --no-opt`,
];

export const launchChromium = (...args: string[]): Promise<Browser> =>
  chromium.launch({ executablePath: findChromium(), args: [KNOWS_PLACES, ...args] });
