import { orElse, type WorkflowsOnDemand } from "@/state/feature-workflows";
import * as actions from "./actions";
import * as settings from "./settings-actions";

export default {
  key: "membershipSagas",
  answers: [
    orElse(actions.addDeviceToSecurity, (error, { payload: { id } }) =>
      actions.deviceSecuritySaveFinished({ id, type: "ADD", error }),
    ),
    orElse(actions.removeDeviceFromSecurity, (error, { payload: { id } }) =>
      actions.deviceSecuritySaveFinished({ id, type: "REMOVE", error }),
    ),
    actions.setLocation,
    actions.setDeviceLocation,
    actions.setSecurityPlacement,
    actions.fetchAlarm,
    orElse(settings.addSecurityAction, (error) => settings.addSecurityActionFinished({ error })),
    orElse(settings.removeSecurityAction, (error) => settings.removeSecurityActionFinished({ error })),
    settings.removeSecurityActionFromModes,
    settings.addSecurityTrigger,
    settings.removeSecurityTrigger,
    orElse(settings.batchUpdateSecurity, () => settings.securityBatchUpdated()),
    orElse(settings.setNumberOfTriggersToAlarm, (_, { payload }) =>
      settings.undoNumberOfTriggersToAlarmSet(payload),
    ),
    orElse(settings.setArmingGracePeriod, () => settings.undoSetArmingGracePeriod()),
    orElse(settings.setAlarmingGracePeriod, () => settings.undoSetAlarmingGracePeriod()),
    orElse(settings.setAlarmingChirp, (_, { payload }) =>
      settings.alarmingChirpSet({ errored: true, payload }),
    ),
    settings.toggleFlashLights,
    orElse(settings.fetchNotifications, (_, { payload }) => {
      payload?.finished?.(false);
      return undefined;
    }),
    orElse(settings.saveNotifications, () => settings.undoNotificationsSave()),
    orElse(settings.saveHomeNotifierSetting, (_, { payload: { messageType } }) =>
      settings.homeNotifierSettingSaved({ errored: true, payload: { messageType } }),
    ),
    orElse(settings.fetchHomeNotifierSetting, () => settings.homeNotifierSettingFetched({ errored: true })),
    orElse(actions.loadReportPage, (_, { payload }) => {
      payload.finished();
      return undefined;
    }),
    actions.unloadReportPage,
    actions.downloadAllReportVideos,
    settings.addMonitoringCamera,
    settings.removeMonitoringCamera,
  ],
  load: async () => {
    const [{ membershipSagas }, { reportSagas }, { settingsSagas }, { securityCameraSagas }] =
      await Promise.all([
        import("./membership-workflows"),
        import("./report-workflows"),
        import("./settings-workflows"),
        import("./camera-workflows"),
      ]);
    return [...membershipSagas, ...reportSagas, ...settingsSagas, ...securityCameraSagas];
  },
} satisfies WorkflowsOnDemand;
