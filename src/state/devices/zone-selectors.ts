import { createSelector } from "@reduxjs/toolkit";
import { typeNames } from "@/nodes/profile";
import type { RootState } from "@/state/root-reducer";
import { getDeviceFirmwareVersion } from "./field-selectors";
import { type ById, createDevicePropSelector, createDevicesByTypeSelector } from "./selectors";

// The devices of the heating.

/** The receiver of a thermostat. */
export const getDeviceZoneId = createDevicePropSelector("zone", "");

export const getTRVDevices = createDevicesByTypeSelector(typeNames.TRV);
const getThermostats = createDevicesByTypeSelector(typeNames.THERMOSTAT_UI);
export const hasQPX1Thermostat = createSelector([getThermostats], (thermostats) =>
  thermostats.some(({ props }) => props.model === "QPX1"),
);
/** The thermostats that can give way to a new one. */
export const getThermostatsForQPXUpgrade = createSelector([getThermostats], (thermostats) =>
  thermostats.filter(({ props }) =>
    props.capabilities?.some((name) => name === "QPX_REPLACEMENT" || name === "QPX3B_REPLACEMENT"),
  ),
);

export const getBoilerModuleFirmwareFromThermostatId = (state: RootState, props: ById) =>
  getDeviceFirmwareVersion(state, { id: getDeviceZoneId(state, props) });
/** Of a receiver itself, or of the one that a thermostat belongs to. */
export const getBoilerModuleVersion = getBoilerModuleFirmwareFromThermostatId;
