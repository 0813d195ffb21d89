/*
 * Finds what a page should say to help somebody get an offline device back. The texts are grouped
 * by kind of device, and tables built from them fix which steps are shown and in which order. A
 * map from device type to help joins these up when the module loads, and findOfflineHelp reads it:
 * a fixed row is returned as it is, while a row that is a function is called with the item to
 * choose by model, group or brand. Types without a row get the steps for any device of a hub.
 */
import { isHeatSageWifi } from "@/nodes/boiler-monitor/boiler-monitor";
import { typeNames } from "@/nodes/profile";
import { bulbTypes } from "@/nodes/vocabulary";
import { defineMessages, type MessageDescriptor } from "@/texts/messages";
import type { OfflineItem } from "./offline-item";

/** Steps by their names, in the order in which people should try them. */
export type StepTable = Readonly<Record<string, MessageDescriptor>>;

/** What helps to get a device back. */
export interface OfflineHelp {
  /** Heads the page in place of what the device is. */
  heading?: MessageDescriptor;
  /**
   * The order of the keys is the order of the steps, so the place of a spread in a table matters.
   * Names like "step1" keep the order in which they were added, but a name of digits alone, like
   * "1", would jump to the front.
   */
  steps: StepTable;
  /** Stands above the steps in place of the usual line. */
  introduction?: MessageDescriptor;
  /** Titles above steps, by the names of these. The numbers begin anew under each. */
  titles?: StepTable;
  /** What the button says that leads to the device's Wi-Fi, in place of the usual words. */
  wifiButton?: MessageDescriptor;
  /** Stands below everything. */
  note?: MessageDescriptor;
  /** Nobody is told to remove the device and set it up again. */
  hasNoRemovalHint?: boolean;
  /** For what needs no hub, or has steps for it. All else gets help for the hub while that is offline. */
  isHubUnimportant?: boolean;
}

/** Steps that help with every device of a hub. Texts may hold a {link} to the guide for the hub's place. */
const commonSteps = defineMessages({
  checkPower: {
    id: "manage-device.check-power",
    defaultMessage:
      "If you have other Corvel devices, check they are all powered by turning them on at the light switch or wall socket, wait a couple of minutes and press refresh.",
  },
  checkPlacement: {
    id: "manage-device.check-placement",
    defaultMessage: "Check your Corvel Hub is placed correctly by following the guide {link}.",
  },
  turnOffOn: {
    id: "manage-device.turn-off-on",
    defaultMessage:
      "At your Corvel Hub turn it off and back on again at the wall socket, wait 10 minutes and press refresh.",
  },
});
/**
 * Taken apart so that other tables can put these steps between their own, as the one for plugs
 * does. The messages stay the same objects, so a change of wording above reaches each table that
 * uses them.
 */
const { checkPower, checkPlacement, turnOffOn } = commonSteps;

/**
 * These two don't follow each other on the page. The table below puts a step for other devices
 * between them, so it names them one by one instead of spreading this object.
 */
const plugSteps = defineMessages({
  checkPlug: {
    id: "manage-device.check-plug",
    defaultMessage:
      "Check the plug has power by confirming the wall socket is on. If not, turn it on, wait a couple of minutes and press refresh.",
  },
  turnPlugOff: {
    id: "manage-device.turn-plug-off",
    defaultMessage:
      "Turn the affected plug off and back on again at the wall socket, wait a couple of minutes and press refresh.",
  },
});
/**
 * Goes from the plug outwards: its own socket, then whether other devices have power, then a
 * restart of the plug, and the hub last, as its restart takes 10 minutes of waiting. Both types of
 * plug share this table.
 */
export const plugOfflineStepMessages: StepTable = {
  checkPlug: plugSteps.checkPlug,
  checkPower,
  turnPlugOff: plugSteps.turnPlugOff,
  checkPlacement,
  turnOffOn,
};

/**
 * Holds steps for three cases that aren't shown together: a single light, a group of lights, and a
 * light behind a Philips Hue Bridge. The function below picks from them, so this object must not
 * be used as a table as it stands.
 */
const lightSteps = defineMessages({
  checkLight: {
    id: "manage-device.check-light",
    defaultMessage:
      "Check the light has power by confirming it is on at the light switch. If not, turn it on, wait a couple of minutes and press refresh.",
  },
  turnLightOffOn: {
    id: "manage-device.turn-light-off-on",
    defaultMessage:
      "Turn the affected light off and back on again at the light switch, wait a couple of minutes and press refresh.",
  },
  checkLightGroup: {
    id: "manage-device.check-light-group",
    defaultMessage:
      "Check the lights of this group have power by confirming they are on at the light switch. If not, turn them on, wait a couple of minutes and press refresh.",
  },
  turnLightOffOnGroup: {
    id: "manage-device.turn-light-off-on-group",
    defaultMessage:
      "Turn the lights of this group off and back on again at the light switch, wait a couple of minutes and press refresh.",
  },
  checkBridge: {
    id: "manage-device.check-bridge",
    defaultMessage:
      "Check your Philips Hue Bridge has power and is connected to your broadband router, wait a couple of minutes and press refresh.",
  },
  contactPhilips: {
    id: "manage-device.contact-philips",
    defaultMessage: "If the light is still offline, please contact Philips Hue.",
  },
});
/**
 * The names of these variables become the names of the steps through the shorthand in
 * helpWithLight. Renaming one renames its step too.
 */
const { checkLight, turnLightOffOn, checkLightGroup, turnLightOffOnGroup } = lightSteps;
/**
 * This is the bridge for Hue lights. The steps for the smart meter bridge have a checkBridge of
 * their own, which is reached only through bridgeSteps.
 */
const { checkBridge, contactPhilips } = lightSteps;

/**
 * Serves the bulb types and product groups alike. It builds new steps on each call, unlike the
 * fixed rows, so whoever compares steps by identity sees a change each time. It doesn't set
 * isHubUnimportant, so help for the hub comes first while that is offline.
 */
function helpWithLight({ isHue, isGroup }: OfflineItem): OfflineHelp {
  // Tested before the group, so a Hue group gets these same three steps. The common steps are left
  // out, since they deal with the Corvel Hub, and these lead to the Hue Bridge instead.
  if (isHue) return { steps: { checkLight, checkBridge, contactPhilips } };
  // Only the wording differs: both pairs first check the power and then turn the light or lights
  // off and on.
  const own: StepTable = isGroup ? { checkLightGroup, turnLightOffOnGroup } : { checkLight, turnLightOffOn };
  // The common steps come first, so a single light gets checkPower, checkPlacement, turnOffOn,
  // checkLight and turnLightOffOn, in this order. The names must not overlap: a step of the same
  // name would take the earlier one's place and the list would be one shorter.
  return { steps: { ...commonSteps, ...own } };
}

/**
 * Spread into the table below, so a step added here appears there too, right after the check of
 * the power.
 */
const sensorSteps = defineMessages({
  openSensorCase: {
    id: "manage-device.open-sensor-case",
    defaultMessage:
      "On the sensor press the side markings and pull open the case. Remove and then reinsert the battery, wait a couple of minutes and press refresh.",
  },
});
/**
 * Gives checkPower, openSensorCase, checkPlacement, turnOffOn. Contact and motion sensors share
 * it, so the text about the case has to fit both.
 */
const sensorOfflineStepMessages: StepTable = { checkPower, ...sensorSteps, checkPlacement, turnOffOn };

/**
 * The ids say "trv" where the names say valve. Translations are found by id, so a name can change
 * freely here, but an id can't change without its translations.
 */
const valveSteps = defineMessages({
  checkValveBatteries: {
    id: "manage-device.check-trv-batteries",
    defaultMessage:
      "Tap the button below the screen on your Radiator Valve. If the Radiator Valve's screen does not light up then you need to replace its batteries. Wait a couple of minutes and press refresh.",
  },
  replaceValveBattery: {
    id: "manage-device.replace-trv-battery",
    defaultMessage:
      "Take the cover off your radiator valve, remove a battery and then reinsert it. Wait a couple of minutes and press refresh.",
  },
});
/** The last of them are for the hub. */
const valveHelp: OfflineHelp = {
  steps: { ...valveSteps, checkPower, checkPlacement, turnOffOn },
  isHubUnimportant: true,
};

/**
 * Serves as the table for the hub itself. Its row marks the hub as unimportant because these steps
 * already are the help for the hub, and nothing else needs to stand in for them.
 */
export const hubOfflineStepMessages = defineMessages({
  step1: {
    id: "manage-device.step1",
    defaultMessage: "Unplug your hub's power supply and plug back in again.",
  },
  step2: {
    id: "manage-device.step2",
    defaultMessage: "Check your device has power, is turned on or has batteries.",
  },
  step3: {
    id: "manage-device.step3",
    defaultMessage: "When the hub lights stop flashing, tap refresh.",
  },
});

/**
 * The first two texts speak of 'Refresh' and of a Wi-Fi link below, so they make sense only on a
 * page that shows both under the steps. The row sets no wifiButton, which leaves the usual words
 * on the button.
 */
export const leakSensorOfflineStepMessages = defineMessages({
  leakSensorStep1: {
    id: "manage-device.leak-sensor-step1",
    defaultMessage:
      "Press the button on the Leak Sensor and tap 'Refresh' below. If you do not see the light flash, replace the batteries and try again. It may take a minute to appear back online.",
  },
  leakSensorStep2: {
    id: "manage-device.leak-sensor-step2",
    defaultMessage:
      "Hold the button down for about 10 seconds until you see 2 blinks of the light, then update your Wi-Fi settings using the link below.",
  },
  leakSensorStep3: {
    id: "manage-device.leak-sensor-step3",
    defaultMessage:
      "If you have a new router, or changed your Wi-Fi network name or password, update Wi-Fi settings via the mobile app. ",
  },
});

/**
 * None of these steps mentions the hub: the camera is checked for power, then the home Wi-Fi, and
 * then it is restarted. That's why its row sets isHubUnimportant.
 */
export const cameraOfflineStepMessages = defineMessages({
  corvelCameraStep1: {
    id: "manage-device.corvel-camera-step1",
    defaultMessage:
      "Check the affected camera has power. Make sure the camera is connected to mains power, switched on at the wall socket, and powered on.",
  },
  corvelCameraStep2: {
    id: "manage-device.corvel-camera-step2",
    defaultMessage:
      "Check your home Wi-Fi is switched on and working. Please refer to the guide that came in your broadband router for this.",
  },
  corvelCameraStep3: {
    id: "manage-device.corvel-camera-step3",
    defaultMessage:
      "Turn the affected camera off and back on again, and wait a couple of minutes for the camera to restart.",
  },
});

/** Of an audio hub. */
const quentaOfflineStepMessages = defineMessages({
  quentaStep1: {
    id: "manage-device.quenta-step1",
    defaultMessage: "Confirm your Hub Orbit has power by checking the small LED on the base of the device.",
  },
  quentaStep2: {
    id: "manage-device.quenta-step2",
    defaultMessage: "Confirm your Wi-Fi is working and you can connect to the internet.",
  },
  quentaStep3: {
    id: "manage-device.quenta-step3",
    defaultMessage:
      "If you have changed your broadband provider or Wi-Fi password, you can update your Wi-Fi settings in the Corvel app.",
  },
  quentaStep4: {
    id: "manage-device.quenta-step4",
    defaultMessage:
      "After you have done the above, tap refresh. If your Hub is still offline, try turning it off and on again at the wall.",
  },
});

/**
 * Begins with what is quick to check, power and Wi-Fi, and ends with moving the Bridge, which
 * takes the most effort. The row for this type also turns off the hint to remove the device and
 * set it up again.
 */
const bridgeSteps = defineMessages({
  checkBridge: {
    id: "device-offline.cad.check-bridgen",
    defaultMessage:
      "Check the Bridge has power by checking the wall socket is on. If not, turn it on, wait a couple of minutes and press refresh.  Both lights should eventually settle to a steady green.",
  },
  checkWiFi: {
    id: "device-offline.cad.check-wifi",
    defaultMessage:
      "Check that your home Wi-Fi and Internet connection is working. You could try visiting the Kelvane Energy website using a computer on the same Wi-Fi network.",
  },
  turnBridgeOffOn: {
    id: "device-offline.cad.turn-bridge-off-on",
    defaultMessage:
      "Turn the Bridge off and back on again at the wall socket, wait a couple of minutes and press refresh.",
  },
  moveBridge: {
    id: "device-offline.cad.move-bridge",
    defaultMessage:
      "Try moving the Bridge to a different location, ideally halfway between your smart meter and Wi-Fi router. It's best to place it in an open space around a metre from the ground.  Avoid leaving it in a cupboard or a closed space.",
  },
});
/**
 * Kept apart from the steps because the whole of bridgeSteps is used as a table, and a title among
 * them would be shown as one more step.
 */
const bridgeTexts = defineMessages({
  title: { id: "device-offline.cad.title", defaultMessage: "Smart meter bridge offline" },
});

/**
 * For the models that isHeatSageWifi doesn't accept. The last step already restarts the hub, so
 * the help can be shown even while the hub is offline.
 */
const boilerMonitorSteps = defineMessages({
  heatSageStep1: {
    id: "manage-device.heat-sage-step1",
    defaultMessage: "Check the HSG kit has power. The LED will be on or flashing.",
  },
  heatSageStep2: {
    id: "manage-device.heat-sage-step2",
    defaultMessage: "Turn the power supply off then back on again.",
  },
  heatSageStep3: {
    id: "manage-device.heat-sage-step3",
    defaultMessage:
      "Turn your Corvel hub off and back on again at the wall socket, wait 10 mins and tap refresh.",
  },
});

/**
 * The names matter beyond this object: the titles of the help are matched to them. red1 stands
 * under "Red:", amber1 and amber2 under "Amber:", and noLight1 under "No light:". A new step
 * belongs next to the others of its colour, or it ends up under the wrong title.
 */
const wifiBoilerMonitorSteps = defineMessages({
  red1: {
    id: "hsg.wifi.offline.red1",
    defaultMessage:
      "Turn off your Wi-Fi router and then turn back on after 10 seconds. Please wait for up to 1 minute and check to see if the LED light ring is green.",
  },
  amber1: {
    id: "hsg.wifi.offline.amber1",
    defaultMessage: "Turn off the mains power to your boiler and switch it back on again.",
  },
  amber2: {
    id: "hsg.wifi.offline.amber2",
    defaultMessage: "If the LED light ring is not green within 2 minutes, tap “Contact us” below.",
  },
  noLight1: {
    id: "hsg.wifi.offline.no-light1",
    defaultMessage: "Check that your boiler has power by ensuring the mains power is on.",
  },
});

/**
 * Everything around the steps of both kinds of boiler monitor. Only the disclaimer is shared by
 * the two; the rest is for the Wi-Fi kind.
 */
const boilerMonitorTexts = defineMessages({
  callCostDisclaimer: {
    id: "manage-device.call-cost-disclaimer",
    defaultMessage: "Calls cost no more than 01/02 numbers.",
  },
  intro: {
    id: "hsg.wifi.offline.intro",
    defaultMessage:
      "Please try the following steps based on the colour of the LED light ring on the front of your Boiler Monitoring device:",
  },
  red: { id: "hsg.wifi.offline.red", defaultMessage: "Red:" },
  amber: { id: "hsg.wifi.offline.amber", defaultMessage: "Amber:" },
  noLight: { id: "hsg.wifi.offline.no-light", defaultMessage: "No light:" },
  buttonWifi: { id: "hsg.wifi.offline.button-wifi", defaultMessage: "Update Wi-Fi" },
});

/**
 * Has neither titles nor an introduction, so its three steps make one list below the usual line.
 */
const boilerMonitorHelp: OfflineHelp = {
  steps: boilerMonitorSteps,
  note: boilerMonitorTexts.callCostDisclaimer,
  isHubUnimportant: true,
};
/** One list for each colour of the ring on its front. */
const wifiBoilerMonitorHelp: OfflineHelp = {
  steps: wifiBoilerMonitorSteps,
  introduction: boilerMonitorTexts.intro,
  titles: {
    red1: boilerMonitorTexts.red,
    amber1: boilerMonitorTexts.amber,
    noLight1: boilerMonitorTexts.noLight,
  },
  wifiButton: boilerMonitorTexts.buttonWifi,
  note: boilerMonitorTexts.callCostDisclaimer,
  isHubUnimportant: true,
};

/**
 * A function is for help that can't be chosen by type alone. It runs at each lookup, while a plain
 * record is made once and shared by all items of its type, so nobody may change what they get from
 * it.
 */
type Row = OfflineHelp | ((item: OfflineItem) => OfflineHelp);

/** The help for each type of device. A row may depend on the model, or on whether it's a group. */
const rows: Readonly<Partial<Record<string, Row>>> = {
  ...Object.fromEntries([...bulbTypes, typeNames.PRODUCT_GROUP].map((type) => [type, helpWithLight])),
  [typeNames.ACTIVE_PLUG]: { steps: plugOfflineStepMessages },
  [typeNames.SMART_PLUG]: { steps: plugOfflineStepMessages },
  [typeNames.CONTACT_SENSOR]: { steps: sensorOfflineStepMessages },
  [typeNames.MOTION_SENSOR]: { steps: sensorOfflineStepMessages },
  [typeNames.TRV]: valveHelp,
  [typeNames.TRV_CONTROL]: valveHelp,
  [typeNames.HUB]: { steps: hubOfflineStepMessages, isHubUnimportant: true },
  [typeNames.QUENTA]: { steps: quentaOfflineStepMessages, isHubUnimportant: true },
  [typeNames.LEAK_SENSOR]: { steps: leakSensorOfflineStepMessages, isHubUnimportant: true },
  [typeNames.CAD]: {
    heading: bridgeTexts.title,
    steps: bridgeSteps,
    hasNoRemovalHint: true,
    isHubUnimportant: true,
  },
  [typeNames.CORVEL_CAMERA]: { steps: cameraOfflineStepMessages, isHubUnimportant: true },
  // One type covers two kinds of device, and only the model tells them apart. The Wi-Fi kind is
  // helped by the colour of its light, the other by restarting it and the hub.
  [typeNames.HEAT_SAGE]: ({ model }) => (isHeatSageWifi(model) ? wifiBoilerMonitorHelp : boilerMonitorHelp),
};

/** Every other device gets the steps that help with all. */
export function findOfflineHelp(item: OfflineItem): OfflineHelp {
  // The fallback sets no flags, so an unknown type is treated as a device that needs the hub and
  // may be removed. It gets checkPower, checkPlacement and turnOffOn.
  const row = rows[item.type] ?? { steps: commonSteps };
  // For a fixed row the steps are the same object on each call, which lets useFormatItem keep its
  // callback between renders.
  return typeof row === "function" ? row(item) : row;
}
