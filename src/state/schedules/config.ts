import { typeNames } from "@/nodes/profile";
import type { WeeklySchedule } from "@/nodes/weekly";
import { getConfig } from "@/state/config/selectors";
import { DEFAULT_TARGET } from "@/state/heating-control/constants";
import { getProductItemById } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { defaultDays, lightDefaults } from "./defaults";
import {
  cameraNotificationScheduleProperty,
  type EditedEvent,
  MAXIMUM_EVENTS_PER_DAY,
  SCHEDULE_KEY,
  type ScheduleKey,
  type ScheduleVariation,
} from "./variations";

/** What is to be known about the schedule of a product before it can be edited. */
export interface ScheduleConfig {
  variation: ScheduleVariation;
  /** The events that a day has room for. */
  maxEvents: number;
  /** What a day holds once it is reset. */
  resetScheduleDay: readonly EditedEvent[];
  /** The target of a new event. */
  defaultTemp: number;
  defaultBrightness?: number;
  defaultTemperature?: number;
  defaultHue?: number;
  defaultSaturation?: number;
  /** The white of a bulb that has only colours. */
  offWhiteHue?: number;
  offWhiteSaturation?: number;
}

const variations: Partial<Record<string, ScheduleVariation>> = {
  [typeNames.HEATING]: "HEATING",
  [typeNames.TRV_CONTROL]: "TRV_CONTROL",
  [typeNames.HOT_WATER]: "HOT_WATER",
  [typeNames.ACTIVE_PLUG]: "ACTIVE_PLUG",
  [typeNames.WARM_WHITE_LIGHT]: "WARM_WHITE_LIGHT",
  [typeNames.TUNEABLE_LIGHT]: "TUNEABLE_LIGHT",
  [typeNames.COLOR_TUNEABLE_LIGHT]: "COLOUR_TUNEABLE_LIGHT",
  [typeNames.COLOR_LIGHT]: "COLOUR_LIGHT",
  [typeNames.CORVEL_CAMERA]: "CORVEL_CAMERA",
};

export interface ScheduleProps {
  id: string;
  scheduleKey?: ScheduleKey;
}

const isNotifying = ({ scheduleKey }: ScheduleProps) => scheduleKey === cameraNotificationScheduleProperty;

export const getConfigOfKind = (
  state: RootState,
  variation: ScheduleVariation,
  maxEvents = MAXIMUM_EVENTS_PER_DAY,
): ScheduleConfig => ({
  variation,
  maxEvents,
  resetScheduleDay: defaultDays[variation]
    .slice(0, maxEvents)
    .map((event) => ({ ...event, variation }) as EditedEvent),
  defaultTemp: Number(getConfig(state, "products:heating:defaultTemp") ?? DEFAULT_TARGET),
  ...(variation in lightDefaults && lightDefaults[variation as keyof typeof lightDefaults]),
});

/** Nothing for a product that follows no schedule. */
export function getScheduleConfig(state: RootState, props: ScheduleProps): ScheduleConfig | undefined {
  const product = getProductItemById(state, props);
  const main = variations[product?.type ?? ""];
  if (!product || !main) return undefined;
  const variation = main === "CORVEL_CAMERA" && isNotifying(props) ? "CORVEL_CAMERA_NOTIFICATION" : main;
  const { maxEvents } = product.props;
  return getConfigOfKind(state, variation, typeof maxEvents === "number" ? maxEvents : undefined);
}

/** The week that the home holds. */
export const getStoredSchedule = (state: RootState, { id, scheduleKey = SCHEDULE_KEY }: ScheduleProps) =>
  getProductItemById(state, { id })?.state[scheduleKey] as WeeklySchedule | undefined;
