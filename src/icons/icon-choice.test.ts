import { expect, it } from "vitest";
import { deviceTypeToIcon, productTypeToIcon, sensorLogTypeToIcon } from "./icon-choice";

const PET_FRIENDLY = { type: "motionsensor", model: "PFMVX001" };

it.each([
  [{}, "LINK"],
  [{ type: "heating", model: "QPX3" }, "HEATING"],
  [{ type: "motionsensor", model: "MVX003" }, "MOTION_SENSOR"],
  [PET_FRIENDLY, "MOTION_SENSOR_PET_FRIENDLY"],
  [{ ...PET_FRIENDLY, isKeepward: true }, "SECURITY_MOTION_SENSOR"],
  [{ type: "contactsensor", isDoor: true }, "DOOR_SENSOR"],
  [{ type: "contactsensor", isKeepward: true }, "SECURITY_CONTACT_SENSOR_WINDOW"],
  [{ type: "contactsensor", isKeepward: true, isDoor: true }, "DOOR_FRONT"],
  [{ type: "siren", isKeepward: true }, "SIREN"],
  [{ type: "cad" }, "CAD"],
  [{ type: "activeplug" }, "PLUG_UK"],
  [{ type: "activeplug", localeSuffix: "EU" }, "PLUG_EU"],
  [{ type: "activeplug", localeSuffix: "NA" }, "LINK"],
])("shows the product %j as %s", (product, icon) => {
  expect(productTypeToIcon(product)).toBe(icon);
});

it.each([
  [{}, "LINK"],
  [PET_FRIENDLY, "MOTION_SENSOR_PET_FRIENDLY"],
  [{ type: "hub", model: "TAVIK2" }, "HUB_TAVIK2"],
  [{ type: "hub", model: "QUENTA" }, "QUENTA"],
  [{ type: "cad" }, "SMART_METER"],
  [{ type: "warmwhitelight" }, "LIGHT"],
  [{ type: "activeplug", localeSuffix: "EU" }, "PLUG_EU"],
  [{ type: "activeplug", localeSuffix: "NA" }, "LINK"],
])("shows the device %j as %s", (device, icon) => {
  expect(deviceTypeToIcon(device)).toBe(icon);
});

it.each([
  ["Sound", "GLASS_BREAK", "GLASS_BREAK"],
  ["Sound", "SOMETHING_ELSE", "LINK"],
  ["Sound", undefined, "LINK"],
  ["Opened", undefined, "DOOR_SENSOR"],
  ["HIGH_LEAK_FIXED", undefined, "DROP_DOUBLE"],
  ["Unheard of", undefined, "LINK"],
])("shows the log entry %s of %s as %s", (logType, sensorType, icon) => {
  expect(sensorLogTypeToIcon(logType, sensorType)).toBe(icon);
});
