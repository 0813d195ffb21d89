import { vi } from "vitest";
import { nodeClassType } from "@/nodes/features";
import { reported, testHome } from "@/nodes/test-home";
import { refreshNodes66 } from "@/state/nodes/nodes-api";
import { openTestHome } from "@/state/nodes/test-store";
import { getStateForProduct } from "@/state/products/selectors";

/** A camera as the platform knows it. */
export const cameraNode = {
  id: "porch",
  nodeType: nodeClassType("camera"),
  featureAttributes: reported({
    "device_management_v1.productType": "CORVEL_CAMERA",
    "device_management_v1.deviceName": "Porch",
    "physical_device_v1.hardwareIdentifier": "serial",
    "physical_device_v1.presence": "PRESENT",
  }),
};

export const testWeek = [{ dayIndex: 1, time: "08:00", state: "ARMED" }];

/** The same camera in a home, once its service has told how it is set. */
export async function openTestCamera(
  ownSettings: Record<string, unknown> = {},
  refusal?: { on: RegExp; status: number },
) {
  const service = {
    settings: {
      type: "KTR001",
      mode: "ARMED",
      schedule: testWeek,
      scheduleEnabled: true,
      timeZone: "Europe/Rome",
      ...ownSettings,
    } as Record<string, unknown>,
    zones: { activityZones: [], enabled: false } as Record<string, unknown>,
    /** What was written, by path. */
    writes: [] as [path: string, body: unknown][],
    /** The status with which the next requests are refused. */
    refusal,
    /** How long an answer takes. */
    delay: 0,
  };
  const store = await openTestHome();
  const getState = () => getStateForProduct(store.getState(), { id: "porch" });
  store.platform.answer.mockImplementation(async (request, body) => {
    const [, method, path = ""] = /^(\w+) .*\/v2\/settings\/(.*)$/.exec(request) ?? [];
    if (service.delay > 0) await new Promise((resolve) => setTimeout(resolve, service.delay));
    if (service.refusal?.on.test(request)) return Response.json({}, { status: service.refusal.status });
    if (method === "GET") return Response.json(path === "serial" ? service.settings : service.zones);
    if (!method) return Response.json({});
    service.writes.push([path, body]);
    const given = body as Record<string, unknown>;
    if (path === "serial" || path === "mode/serial") Object.assign(service.settings, given);
    else if (path.startsWith("activity")) Object.assign(service.zones, given);
    else Object.assign(service.settings, { schedule: given.schedule, scheduleEnabled: given.enabled });
    return Response.json({});
  });
  // The camera comes once its service answers.
  store.platform.readNodes.mockImplementation(async () =>
    Response.json({ nodes: [...testHome(), cameraNode] }),
  );
  store.dispatch(refreshNodes66());
  await vi.waitUntil(() => getState()?.mode);
  return { store, service, getState };
}
