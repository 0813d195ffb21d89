import type { ReactNode } from "react";
import { Icon } from "@/icons/icon";
import { DevicePicture } from "@/parts/device-settings/device-picture";
import { trackingEvents } from "@/state/help/tracking";
import { defineMessages, type MessageDescriptor } from "@/texts/messages";
import { theme } from "@/theme/theme";

export const helpCategoryMessages = defineMessages({
  accessories: { id: "help.accessories", defaultMessage: "Accessories" },
  cameras: { id: "help.cameras", defaultMessage: "Cameras" },
  evCharging: { id: "help.ev-charging", defaultMessage: "EV Charging" },
  heating: { id: "help.heating", defaultMessage: "Heating" },
  keepward: { id: "help.keepward", defaultMessage: "Keepward" },
  hubs: { id: "help.hubs", defaultMessage: "Hubs" },
  leak: { id: "help.leak", defaultMessage: "Leak" },
  lights: { id: "help.lights", defaultMessage: "Lights" },
  plugs: { id: "help.plugs", defaultMessage: "Plugs" },
  sensors: { id: "help.sensors", defaultMessage: "Sensors" },
  general: { id: "help.general", defaultMessage: "General Help" },
  link: { id: "help.link", defaultMessage: "Link" },
});

interface FaqCategory {
  image: ReactNode;
  title: MessageDescriptor;
  /** Reported when its card is pressed. */
  eventId: string;
}

/** By the names that the configuration uses. */
const pictures = {
  accessories: "button",
  cameras: "camera-ktx001",
  evCharging: "ev-charger",
  heating: "thermostat-qpx6",
  keepward: "keypad",
  hubs: "hub",
  leak: "leak-sensor",
  lights: "bulb",
  plugs: "plug",
  sensors: "motion-sensor",
};

const withPicture = (name: keyof typeof pictures): [string, FaqCategory] => [
  name,
  {
    image: <DevicePicture name={pictures[name]} />,
    title: helpCategoryMessages[name],
    eventId: trackingEvents[name],
  },
];

export const FAQ_META: Readonly<Partial<Record<string, FaqCategory>>> = {
  ...Object.fromEntries((Object.keys(pictures) as (keyof typeof pictures)[]).map(withPicture)),
  general: {
    image: <Icon type="CORVEL_ICON" size="XLARGE" colour={theme.colors.slate} />,
    title: helpCategoryMessages.general,
    eventId: trackingEvents.general,
  },
};
