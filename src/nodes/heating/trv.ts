import { idsOf } from "../lookups";
import { capabilities, type Profile } from "../profile";
import { zigbeeDeviceReaders } from "../readers";
import { isTRVCalibrationSupported } from "../support";
import type { Node } from "../types";
import { findThermostatNode, trv } from "./classes";
import { findZoneOfControl, firstName } from "./heating-zones";
import {
  childLockReaders,
  errorStates,
  mountingModeReaders,
  readViewingAngle,
  trvCalibrationReaders,
} from "./trv-attributes";
import { trvControlProfile } from "./trv-control";

function findRelated(valve: Node, nodes: readonly Node[]) {
  const control = findThermostatNode(valve.id, nodes);
  return { control, ...findZoneOfControl(control, nodes) };
}

/** A radiator valve. */
export const trvProfile: Profile = {
  typeName: () => trv.TYPE_NAME,
  sortOrder: trvControlProfile.sortOrder,
  capabilities: ({ featureAttributes }) => [
    capabilities.INFORMATION,
    capabilities.RENAME,
    capabilities.DELETE,
    ...(isTRVCalibrationSupported(featureAttributes) ? [capabilities.TRV_CALIBRATION] : []),
  ],
  decode(node, nodes) {
    const { featureAttributes: attributes } = node;
    const { control, linked, zone } = findRelated(node, nodes);
    return {
      props: {
        eui64: zigbeeDeviceReaders.eui64(attributes),
        calibration: {
          start: trvCalibrationReaders.startDatetime(attributes),
          end: trvCalibrationReaders.endDatetime(attributes),
          failureReason: trvCalibrationReaders.failureReason(attributes),
          errorStates: errorStates(attributes),
        },
      },
      state: {
        zoneName: firstName(linked, zone, node),
        control: control?.id,
        zone: zone?.id,
        childLock: childLockReaders.childLockActive(attributes),
        mountingMode: mountingModeReaders.mountingDirection(attributes),
        mountingModeActive: mountingModeReaders.mountingModeActive(attributes),
        viewingAngle: readViewingAngle(attributes),
        calibrationStatus: trvCalibrationReaders.status(attributes),
      },
    };
  },
  relevantNodes(node, nodes) {
    const { control, linked, zone } = findRelated(node, nodes);
    return idsOf(node, control, linked, zone);
  },
};
