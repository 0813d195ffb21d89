import { addDevice, type Device } from "../device";
import type { SimulatedHome } from "../simulated-home";

const STATE = "devicesState";
/** How long a hub searches until it finds something, in milliseconds. */
const SEARCH_TIME = 5000;

/** Lies in its box beside the hub until it is searched for. */
const waitingDevice = (hubId: string): Device => ({
  id: `${hubId}-new-sensor`,
  name: "New sensor",
  productType: "CONTACT_SENSOR",
  nodeClass: "contact.sensor",
  parentNodeId: hubId,
  attributes: {
    "physical_device_v1.model": "DWS003",
    "physical_device_v1.powerSupply": "BATTERY",
    "contact_sensor_v1.isOpen": false,
  },
});

/** Lets the hubs of all homes find the device that waits for them. */
export function discoverDevices({ graph }: SimulatedHome): () => void {
  const isSearching = (hubId: string) =>
    graph
      .get(hubId)
      ?.featureAttributes.some(({ attribute, value }) => attribute === STATE && value === "DISCOVERING");

  return graph.subscribe((event) => {
    const { id: hubId, homeId = "" } = event.node;
    if (event.type !== "changed" || !event.attributes.some(({ attribute }) => attribute === STATE)) return;
    if (!isSearching(hubId)) return;
    setTimeout(() => {
      const device = waitingDevice(hubId);
      if (isSearching(hubId) && !graph.get(device.id)) addDevice(graph, device, homeId, hubId);
    }, SEARCH_TIME).unref();
  });
}
