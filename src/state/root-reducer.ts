import { combineReducers, type UnknownAction } from "@reduxjs/toolkit";
import { nodesApi } from "@/nodes/nodes-api";
import { alerts } from "./alerts/reducer";
import { appSettings } from "./app-settings/reducer";
import { logOut, rehydrationCompletedWhenLoggedOut } from "./application/actions";
import { application } from "./application/reducer";
import { authentication } from "./authentication/reducer";
import { channel } from "./channel/reducer";
import { cognitoTokens } from "./cognito-tokens/reducer";
import { config } from "./config/reducer";
import { cookies } from "./cookies/reducer";
import { customerSystem } from "./customer-system/reducer";
import { dashboard } from "./dashboard/reducer";
import { demoMode } from "./demo-mode/reducer";
import { devices } from "./devices/reducer";
import { featureFlags } from "./feature-flags/reducer";
import { firmwareUpdate } from "./firmware-update/reducer";
import { form } from "./form/reducer";
import { homes } from "./homes/reducer";
import { hub } from "./hub/reducer";
import { installCAD } from "./install-cad/reducer";
import { installLeakSensor } from "./install-leak-sensor/reducer";
import { modal } from "./modal/reducer";
import { modalActionSheet } from "./modal-action-sheet/reducer";
import { network } from "./network/reducer";
import { permissionsService } from "./permissions/reducer";
import { persistence } from "./persistence/reducer";
import { permissions } from "./phone-permissions/reducer";
import { pin } from "./pin/reducer";
import { popUps } from "./pop-ups/reducer";
import { powerConsumption } from "./power-consumption/reducer";
import { security } from "./security/reducer";
import { sentry } from "./sentry/reducer";
import { serviceOutage } from "./service-outage/reducer";
import { textSize } from "./text-size/reducer";
import { tracking } from "./tracking/reducer";
import { ui } from "./ui/reducer";
import { user } from "./user/reducer";

/** What belongs to the signed-in account and ends with its session. */
const accountSlices = {
  cookies,
  customerSystem,
  dashboard,
  firmwareUpdate,
  form,
  installCAD,
  installLeakSensor,
  pin,
  popUps,
  powerConsumption,
  security,
  sentry,
  tracking,
  alerts,
  appSettings,
  channel,
  cognitoTokens,
  devices,
  featureFlags,
  homes,
  hub,
  nodes: nodesApi.reducer,
  permissionsService,
  textSize,
  user,
};

/** What belongs to the phone. The application slice resets its own part of the session. */
const phoneSlices = {
  permissions,
  application,
  authentication,
  config,
  demoMode,
  modal,
  modalActionSheet,
  network,
  persistence,
  serviceOutage,
  ui,
};

const slices = combineReducers({ ...accountSlices, ...phoneSlices });
export type RootState = ReturnType<typeof slices>;

const keepPhoneSlices = (state: RootState) =>
  Object.fromEntries(Object.entries(state).filter(([name]) => name in phoneSlices)) as unknown as RootState;

/** Nothing of an account outlives its session, whatever slices it will come to have. */
export function rootReducer(state: RootState | undefined, action: UnknownAction): RootState {
  const isSessionOver = logOut.match(action) || rehydrationCompletedWhenLoggedOut.match(action);
  return slices(state && isSessionOver ? keepPhoneSlices(state) : state, action);
}
