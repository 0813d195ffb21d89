import type { ActionReducerMapBuilder } from "@reduxjs/toolkit";
import {
  type SecurityState,
  TWO_TRIGGER_OFF_VALUE,
  TWO_TRIGGER_ON_VALUE,
} from "@/nodes/alarm/security-state";
import type { SecuritySlice } from "./reducer";
import * as actions from "./settings-actions";

type Values = Pick<SecurityState, "armingGracePeriod" | "alarmingGracePeriod" | "numberOfTriggersToAlarm">;

export interface SecuritySettings {
  /** Values that the user has changed, as they were before. The home's next report settles them. */
  beforeChange: Partial<Values>;
  isBatchUpdating: boolean;
  /** How the user hears of alarms, as the service has last told it; nothing as long as it was never read. */
  notifications?: actions.SecurityNotifications;
  isSavingNotifications: boolean;
  /** How the users hear of other messages, by their type. */
  notifierChannels: Partial<Record<string, string[]>>;
  /** The same as it was before a choice that is still under way. */
  notifierChannelsBefore: Partial<Record<string, string[]>>;
}

export const initialSettings: SecuritySettings = {
  beforeChange: {},
  isBatchUpdating: false,
  isSavingNotifications: false,
  notifierChannels: {},
  notifierChannelsBefore: {},
};

type Lists = Partial<Record<string, string[]>>;

/** Changes the list of one mode. Not every mode has each of them. */
const changeList =
  (field: "actions" | "triggers" | "monitoringCameras", isAdded: boolean) =>
  (state: SecuritySlice, { payload: { id, mode } }: { payload: actions.DeviceOfMode }) => {
    const lists: Lists | undefined = state.securityState?.[field];
    const held = lists?.[mode];
    if (!lists || !held) return;
    const others = held.filter((other) => other !== id);
    lists[mode] = isAdded ? [...others, id] : others;
  };

function change(state: SecuritySlice, values: Partial<Values>): void {
  if (!state.securityState) return;
  for (const field of Object.keys(values) as (keyof Values)[]) {
    Object.assign(state.beforeChange, { [field]: state.securityState[field] });
  }
  Object.assign(state.securityState, values);
}

const takeBack = (field: keyof Values) => (state: SecuritySlice) => {
  const before = state.beforeChange[field];
  if (state.securityState && before !== undefined) Object.assign(state.securityState, { [field]: before });
  delete state.beforeChange[field];
};

export const addSettings = (builder: ActionReducerMapBuilder<SecuritySlice>) =>
  void builder
    .addCase(actions.securityActionAdded, changeList("actions", true))
    .addCase(actions.securityActionRemoved, changeList("actions", false))
    .addCase(actions.securityTriggerAdded, changeList("triggers", true))
    .addCase(actions.securityTriggerRemoved, changeList("triggers", false))
    .addCase(actions.monitoringCameraAdded, changeList("monitoringCameras", true))
    .addCase(actions.monitoringCameraRemoved, changeList("monitoringCameras", false))
    .addCase(actions.setNumberOfTriggersToAlarm, (state, { payload: { isEnabled, mode } }) => {
      const count = isEnabled ? TWO_TRIGGER_ON_VALUE : TWO_TRIGGER_OFF_VALUE;
      const counts = state.securityState?.numberOfTriggersToAlarm;
      change(state, { numberOfTriggersToAlarm: { ...counts, [mode]: count } });
    })
    .addCase(actions.undoNumberOfTriggersToAlarmSet, takeBack("numberOfTriggersToAlarm"))
    .addCase(actions.setArmingGracePeriod, (state, { payload }) =>
      change(state, { armingGracePeriod: payload.gracePeriod }),
    )
    .addCase(actions.undoSetArmingGracePeriod, takeBack("armingGracePeriod"))
    .addCase(actions.setAlarmingGracePeriod, (state, { payload }) =>
      change(state, { alarmingGracePeriod: payload.gracePeriod }),
    )
    .addCase(actions.undoSetAlarmingGracePeriod, takeBack("alarmingGracePeriod"))
    .addCase(actions.alarmingChirpSet, (state, { payload: { errored, payload } }) => {
      if (!errored && state.securityState)
        Object.assign(state.securityState.alarmingGraceChirp, payload.value);
    })
    .addCase(actions.batchUpdateSecurity, (state) => {
      state.isBatchUpdating = true;
    })
    .addCase(actions.securityBatchUpdated, (state) => {
      state.isBatchUpdating = false;
    })
    .addCase(actions.receivedNotifications, (state, { payload }) => {
      state.notifications = payload.result;
    })
    .addCase(actions.saveNotifications, (state) => {
      state.isSavingNotifications = true;
    })
    .addCase(actions.undoNotificationsSave, (state) => {
      state.isSavingNotifications = false;
    })
    .addCase(actions.saveNotificationsComplete, (state) => {
      state.isSavingNotifications = false;
    })
    .addCase(actions.saveHomeNotifierSetting, (state, { payload: { messageType, value } }) => {
      state.notifierChannelsBefore = {
        [messageType]: state.notifierChannels[messageType],
        ...state.notifierChannelsBefore,
      };
      state.notifierChannels[messageType] = value;
    })
    .addCase(actions.homeNotifierSettingSaved, (state, { payload: { payload } }) => {
      const { messageType, value = state.notifierChannelsBefore[messageType] } = payload;
      state.notifierChannels[messageType] = value;
      delete state.notifierChannelsBefore[messageType];
    })
    .addCase(actions.homeNotifierSettingFetched, (state, { payload: { errored, payload } }) => {
      if (errored || !payload || payload.messageType in state.notifierChannelsBefore) return;
      state.notifierChannels[payload.messageType] = payload.value;
    });
