import type { ComponentType } from "react";
import { useSelector } from "react-redux";
import { getWebsocketConnected } from "@/state/channel/selectors";
import type { ScheduleVariation } from "@/state/schedules/variations";
import {
  ActionSchedule,
  ActivePlugSchedule,
  CameraNotificationsSchedule,
  ColorLightSchedule,
  ColorTunableLightSchedule,
  CorvelCameraSchedule,
  type EditorProps,
  HeatingSchedule,
  HotWaterSchedule,
  TRVSchedule,
  TunableLightSchedule,
  WarmWhiteLightSchedule,
} from "./editors";
import type { ScheduleEditor } from "./schedule-store";

const editors: Record<ScheduleVariation, ComponentType<EditorProps>> = {
  HEATING: HeatingSchedule,
  TRV_CONTROL: TRVSchedule,
  HOT_WATER: HotWaterSchedule,
  ACTIVE_PLUG: ActivePlugSchedule,
  WARM_WHITE_LIGHT: WarmWhiteLightSchedule,
  TUNEABLE_LIGHT: TunableLightSchedule,
  COLOUR_TUNEABLE_LIGHT: ColorTunableLightSchedule,
  COLOUR_LIGHT: ColorLightSchedule,
  CORVEL_CAMERA: CorvelCameraSchedule,
  CORVEL_CAMERA_NOTIFICATION: CameraNotificationsSchedule,
  ACTION: ActionSchedule,
};

/** The channel doesn't serve cameras, so that their dialogs wait for the save. */
const waiting: readonly ScheduleVariation[] = ["CORVEL_CAMERA", "CORVEL_CAMERA_NOTIFICATION"];
/** The week of an automation goes into its form. The home gets it with all the rest. */
const isKeptByForm = (variation: ScheduleVariation) => variation === "ACTION";

/** The editor for the kind of schedule that the product has. */
export function DisplaySchedule(props: ScheduleEditor) {
  const isConnected = useSelector(getWebsocketConnected);
  const { variation } = props.config;
  const Editor = editors[variation];
  const isSaveSynchronous = isKeptByForm(variation) || (isConnected && !waiting.includes(variation));
  return <Editor {...props} isSaveSynchronous={isSaveSynchronous} />;
}
