import { devConsole, TAGS } from "@/log/dev-console";
import { createEvent, log } from "@/log/log";
import { canOpenLink, parseAddress } from "@/phone/open-link";
import { corvelNavigate } from "./corvel-navigate";
import { type ScreenId, screenIds } from "./screen-ids";
import { isOpenToLinks } from "./screen-table";

const ROUTE_PREFIX = "Corvel-";

/** The one page of which a path says what it is about. It checks by itself that the current home has that person. */
const PERSON = new RegExp(`^${screenIds.securityPeopleUserProfile}/([\\w-]+)$`);

/** Opens the screen that a path names. Without a session every path leads to the sign-in screen. */
export function goToPath(path: string, isSignedIn: boolean): Promise<void> {
  if (!isSignedIn) return corvelNavigate.goToAuth();
  const route = path.replace("/", ROUTE_PREFIX);
  if (route === ROUTE_PREFIX) return corvelNavigate.setRoot(screenIds.postAuth);
  if (isOpenToLinks(route)) return corvelNavigate.enqueueRouteChange(route);
  const person = PERSON.exec(route)?.[1];
  if (person) {
    return corvelNavigate.enqueueRouteChange(screenIds.securityPeopleUserProfile, { userId: person });
  }
  log.event(
    createEvent(new Error(`Attempted to set initial path to unknown route "${route}"`), {
      formattedRoute: route,
      originalRoute: path,
    }),
  );
  return corvelNavigate.setRoot(screenIds.postAuth);
}

/** Follows a link that the phone has given to the app. Only the web account's own site names screens. */
export async function processUniversalLink(
  address: string,
  { site, isSignedIn }: { site: string; isSignedIn: boolean },
): Promise<void> {
  const url = parseAddress(address);
  if (!url) devConsole.warn(TAGS.NAVIGATION, "universal-links can't be read", address);
  if (!url || url.hostname !== parseAddress(site)?.hostname || !canOpenLink(address)) return;
  devConsole.info(TAGS.NAVIGATION, "universal-links processing", address);
  await goToPath(url.pathname, isSignedIn);
}

/** What follows the id of a screen in the address of its web page. */
const webParameters: { [Id in ScreenId]?: string } = {
  [screenIds.dashboardActivePlugControl]: ":id",
  [screenIds.dashboardHeatSage]: ":id",
  [screenIds.dashboardBulbs]: ":id",
  [screenIds.dashboardHeatingControl]: ":id",
  [screenIds.dashboardHotWaterControl]: ":id",
  [screenIds.dashboardLeakSensor]: ":id",
  [screenIds.dashboardCamera]: ":id",
  [screenIds.dashboardMotionSensor]: ":id",
  [screenIds.dashboardContactSensor]: ":id",
  [screenIds.dashboardQuenta]: ":id",
  [screenIds.dashboardTRV]: ":id",
  [screenIds.settings]: ":id",
  [screenIds.heatingSettings]: ":deviceId",
  [screenIds.bulbSettings]: ":deviceId",
  [screenIds.cameraSettings]: ":deviceId",
  [screenIds.trvSettings]: ":deviceId",
  [screenIds.contactSensorSettings]: ":deviceId",
  [screenIds.motionSensorSettings]: ":deviceId",
  [screenIds.activePlugSettings]: ":deviceId",
  [screenIds.secondarySettings]: ":id/:item",
  [screenIds.actionsCanvas]: ":actionId",
  [screenIds.actionsCanvasCreate]: ":templateId/:productControlId",
  [screenIds.heatingHistory]: ":productId",
  [screenIds.troubleshootingHeatingOrHubOffline]: ":id",
  [screenIds.securityPeopleUserProfile]: ":userId",
  [screenIds.installSecurityDevices]: ":journeyType",
};

/** The path under which a screen is served as a web page. */
export const getWebPaths = (screenId: ScreenId) =>
  webParameters[screenId] ? `${screenId}/${webParameters[screenId]}` : screenId;
