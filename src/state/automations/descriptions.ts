import mapValues from "lodash/mapValues";
import { actionTypes, SAME_BRIGHTNESS } from "@/nodes/automations/kinds";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor, MessageValues } from "@/texts/messages";
import { getDurationList } from "./choice-lists";
import { actionDescriptionMessages as messages } from "./description-messages";
import type { Choice, ExtendedEvent, Label, SettingDefinition, SettingValues } from "./form-types";

interface DescribedEvent {
  event: Pick<ExtendedEvent, "group" | "type" | "duration"> & {
    definition: Pick<ExtendedEvent["definition"], "description">;
  };
  settings: SettingValues | undefined;
  /** The settings that show, in their order. */
  settingsList: readonly SettingDefinition[];
}

/** What is said of an event, piece by piece. A value without a name leaves a gap. */
type Description = Record<string, Label | undefined>;
type Describe = (described: DescribedEvent) => Description | null;

const pluckFilteredLabelValue = (values: readonly Choice[] | undefined, wanted: unknown) =>
  values?.find(({ value }) => value === wanted)?.label;

/** The name of a value of the setting with that place in the list. */
const labelAt = ({ settingsList }: DescribedEvent, place: number, value: unknown) =>
  pluckFilteredLabelValue(settingsList[place]?.values, value);

const defaultAt = (described: DescribedEvent, place: number) =>
  labelAt(described, place, described.settingsList[place]?.defaultValue);

/** The name of what is chosen in it. */
const chosenAt = (described: DescribedEvent, place: number, property: string) =>
  described.settings ? labelAt(described, place, described.settings[property]) : defaultAt(described, place);

const isEmpty = (settings: SettingValues | undefined) => Object.keys(settings ?? {}).length === 0;
const durationLabel = ({ event }: DescribedEvent) =>
  pluckFilteredLabelValue(getDurationList(), event.duration);

const whenDescriptionMap: Partial<Record<string, Describe>> = {
  [actionTypes.CONTACT_SENSOR]: (described) => ({ description: chosenAt(described, 0, "event") }),
  // The first setting is whether the sun rises or sets.
  [actionTypes.SUNRISE_SUNSET]: (described) => ({ description: chosenAt(described, 1, "offset") }),
  [actionTypes.TEMPERATURE]: (described) => ({
    temperatureMessage: messages.temperatureAttribute,
    conditionMessage: chosenAt(described, 0, "condition"),
    temperatureString: chosenAt(described, 1, "temperature"),
  }),
};

const thenLightDescription: Describe = (described) => {
  const { event, settings } = described;
  const mode = chosenAt(described, 0, "status");
  const hasBrightness = settings?.brightness !== undefined && settings.brightness !== SAME_BRIGHTNESS;
  const brightness = labelAt(described, 1, settings?.brightness);
  const duration = durationLabel(described);
  if (event.duration && hasBrightness) {
    return { lightAtFor: { ...messages.lightAtFor, values: { mode, brightness, duration } } };
  }
  if (hasBrightness) return { lightAt: { ...messages.lightAt, values: { mode, brightness } } };
  if (event.duration) return { lightFor: { ...messages.lightFor, values: { mode, duration } } };
  return { lightStatusOnly: mode };
};

const thenNotificationDescription: Describe = ({ settings = {}, settingsList }) => {
  const { push, email, sms } = isEmpty(settings) ? { push: true } : (settings as SettingValues);
  if (![push, email, sms].includes(true)) return null;
  const nameAt = (place: number, isChosen: unknown) =>
    (isChosen === true && settingsList[place]?.chooseLabel) || "";
  const values = {
    push: nameAt(0, push),
    pushComma: push && (email || sms) ? "," : "",
    email: nameAt(1, email),
    emailComma: email && sms ? "," : "",
    text: nameAt(2, sms),
  };
  return { notify: { ...messages.notifyMeByAll, values } };
};

const thenPlugDescription: Describe = (described) => {
  const status = chosenAt(described, 0, "status");
  if (!described.event.duration) return { status };
  return { plug: { ...messages.plugFor, values: { status, duration: durationLabel(described) } } };
};

const thenHeatingDescription: Describe = (described) => {
  const { settings, settingsList } = described;
  const boost = (mode?: Label, temperature?: Label, duration?: Label): Description => ({
    heatingDescription: { ...messages.heatingBoostDescription, values: { mode, temperature, duration } },
  });
  if (!settings || isEmpty(settings)) {
    const [mode, temperature, duration] = settingsList.map((_, place) => defaultAt(described, place));
    return settingsList.length === 1 ? { mode } : boost(mode, temperature, duration);
  }
  const mode = labelAt(described, 0, settings.mode);
  const temperature = labelAt(described, 1, settings.target);
  switch (settings.mode) {
    case "BOOST":
      return boost(mode, temperature, labelAt(described, 2, settings.duration));
    case "SCHEDULE":
    case "OFF":
      return { mode };
    case "MANUAL":
      return {
        heatingManualDescription: { ...messages.heatingManualDescription, values: { mode, temperature } },
      };
    default:
      return null;
  }
};

const thenHotwaterDescription: Describe = (described) => {
  const { settings } = described;
  const mode = chosenAt(described, 0, "mode");
  if (!isEmpty(settings) && settings?.mode !== "BOOST") return { mode };
  const duration = chosenAt(described, 1, "duration");
  return { hotwater: { ...messages.hotwaterBoostDescription, values: { mode, duration } } };
};

const thenDescriptionMap: Partial<Record<string, Describe>> = {
  [actionTypes.LIGHT]: thenLightDescription,
  [actionTypes.PRODUCT_GROUP]: thenLightDescription,
  [actionTypes.NOTIFICATION]: thenNotificationDescription,
  [actionTypes.PLUG]: thenPlugDescription,
  [actionTypes.CORVEL_CAMERA]: (described) => ({ status: chosenAt(described, 0, "status") }),
  [actionTypes.HEATING]: thenHeatingDescription,
  [actionTypes.TRV]: thenHeatingDescription,
  [actionTypes.HOT_WATER]: thenHotwaterDescription,
};

/** What an event waits for or does with its settings. Nothing for kinds that say it all by their name. */
export const defineDescription: Describe = (described) => {
  const { group, type, definition } = described.event;
  switch (group) {
    case "when":
      return whenDescriptionMap[type]?.(described) ?? { description: definition.description };
    case "while":
      return type === actionTypes.LIGHT_DARK ? { description: messages.lightDarkAttribute } : null;
    case "then":
      return thenDescriptionMap[type]?.(described) ?? null;
    default:
      return null;
  }
};

const isMessage = (label: unknown): label is MessageDescriptor => typeof label === "object" && label !== null;
const toText = (value: unknown) => (isMessage(value) ? formatMessage(value) : value);

const makeDescription = (texts: readonly string[]) => texts.join(" ").trim().replace(/\s+/g, " ");

/** An event in words, a line for each thing that is said of it. */
export function describeEvent(described: DescribedEvent): string[] {
  const entries = Object.values(defineDescription(described) ?? {});
  const texts = entries.filter((entry) => typeof entry === "string");
  const lines = entries.filter(isMessage).map(({ values, ...message }) => {
    const formatted: MessageValues | undefined = values && mapValues(values, toText);
    return makeDescription([formatMessage({ ...message, values: formatted }), ...texts]);
  });
  return lines.length > 0 || entries.length === 0 ? lines : [makeDescription(texts)];
}

interface SunriseSunset {
  settings: SettingValues | undefined;
  visibleSettings: readonly SettingDefinition[] | undefined;
  defaultMessage: MessageDescriptor;
}

/** Whether an event waits for the sun to rise or to set. */
export function getSunriseSunsetLabel(props: SunriseSunset): MessageDescriptor {
  const { settings, visibleSettings = [], defaultMessage } = props;
  const setting = settings
    ? visibleSettings.find(({ propertyName }) => propertyName === "event")
    : visibleSettings[0];
  const value = settings ? settings.event : setting?.defaultValue;
  const label = pluckFilteredLabelValue(setting?.values, value) ?? defaultMessage;
  return typeof label === "string" ? { id: label, defaultMessage: label } : label;
}
