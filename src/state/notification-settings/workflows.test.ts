import { expect, it, vi } from "vitest";
import { connectSession, session } from "@/api/session-access";
import { typeNames } from "@/nodes/profile";
import type { Node } from "@/nodes/types";
import { openTestHome } from "@/state/nodes/test-store";
import { startWatcherLists } from "@/state/workflow-runner";
import { SimulatedHome } from "../../../simulator/simulated-home";
import { getNotifications, setNotifications } from "./actions";
import { getNotificationSettings } from "./selectors";
import { deviceNotificationSagas } from "./workflows";

const [FULL, SMALL] = ["full-boiler-monitor", "wifi-boiler-monitor"];
const deviceType = typeNames.HEAT_SAGE;

/** A home with two full boiler monitors and a small one. The service keeps the alerts of both full ones as one. */
async function openHome() {
  const nodes = new SimulatedHome().graph.all("harbour-view");
  const second = { ...(nodes.find(({ id }) => id === FULL) as Node), id: "second-monitor" };
  const { platform, ...store } = await openTestHome([...nodes, second]);
  connectSession({ ...session(), getConfig: () => "https://service.example" });
  void store.runWorkflow(startWatcherLists, [deviceNotificationSagas]);
  const held = { full: { Channels: ["PUSH"] }, small: { push: false, sms: false, email: true } };
  platform.answer.mockImplementation(async (request, body) => {
    const kind = request.includes(SMALL) ? "small" : "full";
    if (!request.startsWith("GET")) Object.assign(held[kind], body);
    return Response.json(held[kind]);
  });
  const shown = () => getNotificationSettings(store.getState())[deviceType];
  return { ...store, platform, held, shown };
}

it("makes changes of the user's alerts one after the other, whichever device they are made at", async () => {
  const { dispatch, held } = await openHome();
  const change = (deviceId: string, wanted: object) =>
    new Promise((onEnd) => dispatch(setNotifications({ deviceId, deviceType, wanted, onEnd })));
  await Promise.all([change(FULL, { email: true }), change("second-monitor", { sms: true })]);
  expect(held.full.Channels).toEqual(["PUSH", "SMS", "EMAIL"]);
});

it("shows the alerts of the device at which the user looks, also when another one's answer comes late", async () => {
  const { dispatch, platform, held, shown } = await openHome();
  const read = (deviceId: string) =>
    new Promise((onEnd) => dispatch(getNotifications({ deviceId, deviceType, onEnd })));
  let release = () => {};
  platform.answer.mockImplementationOnce(async () => {
    await new Promise<void>((resolve) => {
      release = resolve;
    });
    return Response.json(held.full);
  });
  const late = read(FULL);
  await vi.waitFor(() =>
    expect(platform.answer).toHaveBeenCalledWith(expect.stringMatching(/^GET/), undefined),
  );
  await read(SMALL);
  release();
  await late;
  expect(shown()).toMatchObject({ push: false, email: true });
});
