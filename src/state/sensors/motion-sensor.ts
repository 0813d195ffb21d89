import * as readers from "@/nodes/sensors/motion-sensor";
import type { Node } from "@/nodes/types";
import { selectNodeById } from "@/state/nodes/selectors";
import { getModelForProduct } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";

// What a motion sensor tells, by its id. Nothing as long as it isn't there.

const ofNode =
  <T>(read: (node: Node) => T) =>
  (state: RootState, id: string): T | undefined => {
    const node = selectNodeById(state, id);
    return node && read(node);
  };

/** Whether something moves now. */
export const getStatus = ofNode(readers.status);
export const getStatusChanged = ofNode(readers.statusChanged);
/** Since when something has been moving. */
export const getStart = ofNode(readers.start);
/** When the last motion ended. */
export const getEnd = ofNode(readers.end);
/** Since when the sensor has been out of reach. */
export const getOffline = ofNode(readers.offline);
export const getTemperature = ofNode(readers.temperature);
/** Whether the sensor flashes when it detects motion. */
export const getSensorLedEnabled = ofNode(readers.sensorLedEnabled);

interface ById {
  id: string;
}

export const getIsActive = (state: RootState, { id }: ById) => getStatus(state, id) ?? false;

const PET_FRIENDLY = "PFMVX001";
export const getIsPetFriendlySensor = (state: RootState, props: ById) =>
  getModelForProduct(state, props) === PET_FRIENDLY;
