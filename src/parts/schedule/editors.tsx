/*
 * Pairs each schedule variation with the controls for its value and makes an editor component of
 * the two. The component holds the draft of the event to add and gives Schedule a function that
 * draws the controls. A change goes to updateEventValue while an event is selected, and into the
 * draft otherwise.
 */
import { type ComponentType, useState } from "react";
import { newScheduleEvent } from "@/state/schedules/new-event";
import type { EditedEvent, EventValues, ScheduleVariation } from "@/state/schedules/variations";
import type { RenderOptions } from "./edit";
import { ColorControls, ColorTunableControls, TunableControls, WarmWhiteControls } from "./light-controls";
import { Schedule } from "./schedule";
import type { ScheduleEditor } from "./schedule-store";
import {
  ActionControl,
  CameraControl,
  CameraNotificationControl,
  HotWaterSwitch,
  PlugControl,
  TemperatureControl,
  type ValueControlsProps,
} from "./value-controls";

export interface EditorProps extends ScheduleEditor {
  isSaveSynchronous?: boolean;
}

/**
 * The editor of one kind of schedule. The controls work on the selected event or, in the add dialog, on the new one,
 * which keeps what was chosen for the next one to add.
 */
const editorOf = <Variation extends ScheduleVariation>(
  variation: Variation,
  Controls: ComponentType<ValueControlsProps<EventValues[Variation]>>,
) =>
  function KindOfSchedule({ updateEventValue, ...editor }: EditorProps) {
    const { config } = editor;
    // The initialiser runs on mount only, so a config that changes later leaves the draft as it
    // is.
    const [newEvent, setNewEvent] = useState(() => newScheduleEvent(config));
    const renderOptions: RenderOptions = ({ current }) => {
      const event = current?.event ?? newEvent;
      // The casts below hold only for an event of this variation. For another kind nothing is
      // drawn, which keeps the controls from getting a value of the wrong shape.
      if (event.variation !== variation) return null;
      const change = (value: EventValues[Variation]) => {
        if (current) updateEventValue(current.day, current.eventIndex, value);
        else setNewEvent({ ...newEvent, value } as EditedEvent);
      };
      return <Controls value={event.value as EventValues[Variation]} onChange={change} config={config} />;
    };
    // The rest of the props pass through, isSaveSynchronous among them. updateEventValue was taken
    // out above, so Schedule doesn't get it, and values change through the controls.
    return <Schedule {...editor} newEvent={newEvent} renderOptions={renderOptions} />;
  };

/**
 * These calls belong at module level. Calling editorOf during a render would create a new
 * component type each time, and React would remount the editor and lose its draft.
 */
export const HeatingSchedule = editorOf("HEATING", TemperatureControl);
/**
 * Shares its controls with heating but needs its own editor, because each one draws events of a
 * single variation.
 */
export const TRVSchedule = editorOf("TRV_CONTROL", TemperatureControl);
export const HotWaterSchedule = editorOf("HOT_WATER", HotWaterSwitch);
export const ActivePlugSchedule = editorOf("ACTIVE_PLUG", PlugControl);
export const WarmWhiteLightSchedule = editorOf("WARM_WHITE_LIGHT", WarmWhiteControls);
export const TunableLightSchedule = editorOf("TUNEABLE_LIGHT", TunableControls);
export const ColorTunableLightSchedule = editorOf("COLOUR_TUNEABLE_LIGHT", ColorTunableControls);
export const ColorLightSchedule = editorOf("COLOUR_LIGHT", ColorControls);
export const CorvelCameraSchedule = editorOf("CORVEL_CAMERA", CameraControl);
export const CameraNotificationsSchedule = editorOf("CORVEL_CAMERA_NOTIFICATION", CameraNotificationControl);
export const ActionSchedule = editorOf("ACTION", ActionControl);
