/*
 * Decides what a hub offers from its model, its firmware, the lists it reports and the other nodes
 * of its home. Each offer is paired with its condition in one table, and the names whose condition
 * holds are returned in the table's order. Versions are cleaned up before they are compared, and
 * hub.ts uses the same two helpers to decide whether mimic mode is shown.
 */
import { nodeClassType } from "../features";
import { lightBridge } from "../lights/light-bridge";
import type { Capability } from "../profile";
import { physicalDeviceReaders } from "../readers";
import type { Node } from "../types";
import { compareVersions } from "../versions";
import { hubReaders } from "./readers";
import { securityDevice } from "./synthetic-nodes";

export const philipsHueBridgeInstalled = (nodes: readonly Node[]) => nodes.some(lightBridge.isProfile);

/** A firmware version as it can be compared: 1.0.0-5465-14.0 is 1.0.0.5465.14.0. */
export const sanitiseFirmwareVersion = (version: string) =>
  version.replace(/-0.0$/, "").replace(/[a-z]/gi, "").replaceAll("-", ".");

/**
 * Expects a version that has been through sanitiseFirmwareVersion. The last two parts count too:
 * 1.0.0.5465.13.9 falls just short.
 */
export const supportsMimicMode = (version: string) => compareVersions(version, "1.0.0.5465.14.0") >= 0;

/** What a hub offers depends on its model, its firmware and its own lists. */
export function capabilities({ featureAttributes }: Node, nodes: readonly Node[]): Capability[] {
  const model = physicalDeviceReaders.model(featureAttributes);
  // A hub that reports no list is treated as one with an empty list, so the checks below need no
  // case of their own for it.
  const list = hubReaders.capabilities(featureAttributes) ?? [];
  const synthetic = hubReaders.supportedSyntheticDevices(featureAttributes) ?? [];
  const version = sanitiseFirmwareVersion(physicalDeviceReaders.softwareVersion(featureAttributes) ?? "");

  // This is the model that the hub reports, not the hardware version that hub.ts prefers for
  // display. A hub with model TAVIK1 and hardware version TAVIK2 still counts as the first one
  // here.
  const isFirst = model === "TAVIK1";
  const isAudioHub = model === "QUENTA";
  // These two models have the second kind of actions whatever their list says; others must name
  // it.
  const hasActions2 =
    isFirst || isAudioHub || list.includes("actions2.0") || list.includes("actions2.0-beta");

  const offers: [Capability, boolean][] = [
    ["INFORMATION", true],
    ["RENAME", true],
    ["REBOOT_HUB", true],
    ["MIGRATE_TAVIK1", isFirst && list.includes("migrationSource")],
    ["PMZ", compareVersions(version, "1.0.0.4514") >= 0],
    ["MIMIC_MODE", supportsMimicMode(version)],
    ["ACTIONS_DAYLIGHT", !isFirst],
    ["ACTIONS_MULTI_OUTPUT", !isFirst],
    ["QPX5_INSTALL", !isFirst],
    ["DATA_SHARING", isAudioHub],
    ["NOTIFICATIONS", isAudioHub],
    ["CHANGE_WIFI", isAudioHub],
    [hasActions2 ? "ACTIONS_2" : "ACTIONS_1", true],
    ["INSTALL_PHILIPS_HUE", synthetic.includes(lightBridge.NODE_TYPE) && !philipsHueBridgeInstalled(nodes)],
    ["PRODUCT_GROUP", synthetic.includes(nodeClassType("synthetic.group"))],
    ["SECURITY_LITE", synthetic.includes(securityDevice.NODE_TYPE)],
    ["HOMEKIT", list.includes("homeKit")],
    ["CAMERA_SIREN", list.includes("cameraSiren")],
    ["SECURITY_LITE_INSTALLED", nodes.some(securityDevice.isProfile)],
  ];
  return offers.filter(([, isOffered]) => isOffered).map(([capability]) => capability);
}
