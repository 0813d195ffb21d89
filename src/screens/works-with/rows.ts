/*
 * Describes the menu of services as data: what a row shows, when it shows, whether it counts as
 * linked and where a press leads. The page runs the conditions against the store and hands the
 * current state to the press. Rows for things that can be installed choose their target at that
 * moment, so one row leads to settings or to installation.
 */
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import type { PlainScreen } from "@/navigation/screen-props";
import { typeNames } from "@/nodes/profile";
import { openOption } from "@/parts/install/install-option";
import type { ServiceName } from "@/parts/works-with/emblems";
import { hasSiriShortcutCapability } from "@/phone/has-siri-shortcuts";
import { hasHomeKit } from "@/phone/homekit";
import { getConfig } from "@/state/config/selectors";
import { getHasSemiInstalledHueBridge, getHueBridgeId } from "@/state/devices/field-selectors";
import { createDeviceByTypeSelector } from "@/state/devices/selectors";
import { getIsMixergyEnabled } from "@/state/feature-flags/selectors";
import { getHomeKitIsPaired, getIsHomeKitHub } from "@/state/homekit/selectors";
import { getShowPhilipsHue } from "@/state/install/selectors";
import type { RootState } from "@/state/root-reducer";
import type { MessageDescriptor } from "@/texts/messages";
import { messages } from "./messages";

interface ServiceRow {
  title: MessageDescriptor;
  description: MessageDescriptor;
  /**
   * Also serves as the React key and as part of the test id of the row, so no two rows may share
   * it.
   */
  image: ServiceName;
  /**
   * Gets the state at the time of the press, not that of the last drawing.
   */
  onPress: (state: RootState) => void;
  /** Without it, the row always shows. */
  renderIf?: (state: RootState) => boolean;
  /**
   * Without it, the row counts as not linked and keeps its description.
   */
  isLinked?: (state: RootState) => boolean;
}

/**
 * Called while the table is built, it returns the handler that navigates later. The handler
 * ignores the state, and void drops the promise of the navigation.
 */
const opens = (screen: PlainScreen) => () => void corvelNavigate.push(screen);

/**
 * An id alone isn't enough: a bridge that is only half installed has one too, and its row must
 * still lead to the installation.
 */
const getHasHueBridge = (state: RootState) =>
  getHueBridgeId(state) !== undefined && !getHasSemiInstalledHueBridge(state);
/** A bridge joins through the hub, which has to be there for it. */
const hueBridge = {
  deviceType: typeNames.HUE_BRIDGE,
  message: messages.phillipsHueTitle,
  screen: screenIds.installPhilipsHue,
  isThroughHub: true,
};

const getTank = createDeviceByTypeSelector(typeNames.MIXERGY);

/**
 * The order here is the order on the screen.
 */
export const rows: readonly ServiceRow[] = [
  {
    title: messages.alexaTitle,
    description: messages.alexaDescription,
    image: "alexa",
    onPress: opens(screenIds.worksWithAlexa),
  },
  {
    title: messages.homeKitTitle,
    description: messages.homeKitDescription,
    image: "homeKit",
    // Phone, hub and the country's config must all agree. The comparison with true hides the row
    // when the setting is absent, not just when it is false.
    renderIf: (state) =>
      hasHomeKit() && getIsHomeKitHub(state) && getConfig(state, "features:homekitEnabled") === true,
    isLinked: getHomeKitIsPaired,
    // The screen is picked at the press, so opens is called and its handler run at once.
    onPress: (state) => opens(getHomeKitIsPaired(state) ? screenIds.homekitUnlink : screenIds.homekit)(),
  },
  {
    title: messages.googleAssistantTitle,
    description: messages.googleAssistantDescription,
    image: "google",
    onPress: opens(screenIds.worksWithGoogleAssistance),
  },
  {
    title: messages.siriTitle,
    description: messages.siriDescription,
    image: "siri",
    renderIf: hasSiriShortcutCapability,
    onPress: opens(screenIds.worksWithSiri),
  },
  {
    title: messages.phillipsHueTitle,
    description: messages.phillipsHueDescription,
    image: "hue",
    renderIf: getShowPhilipsHue,
    isLinked: getHasHueBridge,
    onPress(state) {
      const id = getHueBridgeId(state);
      // The check of id is there for the compiler, since getHasHueBridge returns a plain boolean
      // that doesn't narrow it.
      if (id && getHasHueBridge(state)) void corvelNavigate.push(screenIds.settings, { id });
      else openOption(state, hueBridge);
    },
  },
  {
    title: messages.iftttTitle,
    description: messages.iftttDescription,
    image: "ifttt",
    onPress: opens(screenIds.worksWithIFTTT),
  },
  {
    title: messages.mixergyTitle,
    description: messages.mixergyDescription,
    image: "mixergy",
    renderIf: getIsMixergyEnabled,
    isLinked: (state) => getTank(state) !== undefined,
    onPress(state) {
      const tank = getTank(state);
      if (tank) void corvelNavigate.push(screenIds.mixergySettings, { deviceId: tank.id });
      else void corvelNavigate.push(screenIds.installMixergyPrivacyPolicy);
    },
  },
];
