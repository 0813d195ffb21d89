import { nodesApi } from "@/state/nodes/nodes-api";
import { installHeatPump, installMixergy } from "./account-links/reducer";
import { appMenu } from "./app-menu/reducer";
import { appSettings } from "./app-settings/reducer";
import { audioHubs, audioPlayer } from "./audio-hub/reducer";
import { actionEditor } from "./automations/editor-reducer";
import { bluetooth } from "./bluetooth/reducer";
import { boilerMonitor } from "./boiler-monitor/reducer";
import { cameraEventLogs } from "./camera-events/reducer";
import { cameraLive } from "./camera-live/reducer";
import { cameraApi } from "./cameras/camera-api";
import { cameras } from "./cameras/reducer";
import { channel } from "./channel/reducer";
import { cookies } from "./cookies/reducer";
import { keepToCurrentHome } from "./current-home";
import { customerSystem } from "./customer-system/reducer";
import { dashboard } from "./dashboard/reducer";
import { dashboardEvolution } from "./dashboard-evolution/reducer";
import { devices } from "./devices/reducer";
import { eventLogs } from "./event-logs/reducer";
import { featureFlags } from "./feature-flags/reducer";
import { firmwareUpdate } from "./firmware-update/reducer";
import { form } from "./form/reducer";
import { groups } from "./groups/reducer";
import { guide } from "./guide/reducer";
import { heatPump } from "./heat-pump/reducer";
import { heatingAlerts } from "./heating-alerts/reducer";
import { heatingHistoryMiltizoneApi } from "./heating-history/multizone-api";
import { heatingHistory } from "./heating-history/reducer";
import { serviceStatus } from "./help/reducer";
import { homes } from "./homes/reducer";
import { hub } from "./hub/reducer";
import { hubMigration } from "./hub-migration/reducer";
import { installTavik1ToTavik2 } from "./hub-migration/replacement-reducer";
import { securityInstallTavik1ToTavik2 } from "./hub-migration/security-reducer";
import { installCAD } from "./install-cad/reducer";
import { installCamera } from "./install-camera/reducer";
import { acquireDevices } from "./install-devices/reducer";
import { installHub } from "./install-hub/reducer";
import { installHub2 } from "./install-hub/security-reducer";
import { installHueBridge } from "./install-hue-bridge/reducer";
import { installLeakSensor } from "./install-leak-sensor/reducer";
import { qpxUpgrade } from "./install-qpx-upgrade/reducer";
import { installQuenta } from "./install-quenta/reducer";
import { installTrv } from "./install-trv/reducer";
import { installZones } from "./install-zones/reducer";
import { followHome } from "./item-changes/follow-home";
import { itemChanges } from "./item-changes/reducer";
import { leakSensor } from "./leak-sensor/reducer";
import { mimicMode } from "./mimic-mode/reducer";
import { offers } from "./offers/reducer";
import { permissionsService } from "./permissions/reducer";
import { createRootReducer, firstAccountSlices } from "./phone-reducer";
import { pin } from "./pin/reducer";
import { popUps } from "./pop-ups/reducer";
import { powerConsumption } from "./power-consumption/reducer";
import { scheduleAssist } from "./schedule-assist/reducer";
import { securityPeople } from "./security/people-reducer";
import { security } from "./security/reducer";
import { qvo } from "./supplier-link/reducer";
import { tracking } from "./tracking/reducer";
import { troubleshooting } from "./troubleshooting/reducer";
import { user } from "./user/reducer";
import { trvCalibrationFlags } from "./valves/calibration-flags";
import { valves } from "./valves/reducer";
import { weather } from "./weather/reducer";
import { weatherApi } from "./weather/weather-api";
import { webrtcDiagnostics } from "./webrtc-diagnostics/reducer";

/** What belongs to the signed-in account and ends with its session. What each home has by itself is in `homeState`. */
const accountSlices = {
  ...firstAccountSlices,
  acquireDevices,
  actionEditor,
  audioHubs,
  audioPlayer,
  bluetooth,
  boilerMonitor,
  cameraApi: cameraApi.reducer,
  cameraEventLogs,
  cameraLive,
  cameras,
  cookies,
  customerSystem,
  dashboard,
  dashboardEvolution,
  firmwareUpdate,
  form,
  hubMigration,
  installCAD,
  installCamera,
  installHeatPump,
  installHub,
  installHub2,
  installHueBridge,
  installMixergy,
  installQuenta,
  installTavik1ToTavik2,
  securityInstallTavik1ToTavik2,
  installLeakSensor,
  installTrv,
  installZones,
  mimicMode,
  offers,
  pin,
  popUps,
  powerConsumption,
  qpxUpgrade,
  qvo,
  security,
  securityPeople,
  tracking,
  troubleshooting,
  appMenu,
  appSettings,
  channel,
  devices,
  eventLogs,
  featureFlags,
  groups,
  guide,
  heatPump,
  heatingAlerts,
  heatingHistory,
  heatingHistoryMiltizoneApi: heatingHistoryMiltizoneApi.reducer,
  homes,
  hub,
  itemChanges,
  leakSensor,
  nodes: nodesApi.reducer,
  permissionsService,
  scheduleAssist,
  serviceStatus,
  user,
  trvCalibrationFlags,
  valves,
  weather,
  weatherApi: weatherApi.reducer,
  webrtcDiagnostics,
};

const slices = createRootReducer(accountSlices);
export type RootState = ReturnType<typeof slices>;

/** The whole store. Its code comes with the first session. */
export const rootReducer = keepToCurrentHome(followHome(slices));
