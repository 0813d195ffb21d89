import { expect, it, vi } from "vitest";
import { getAlertItems } from "@/state/alerts/selectors";
import { loadConfig } from "@/state/config/actions";
import { createTestStore } from "@/state/nodes/test-store";
import { getServiceOutageStatus } from "./selectors";
import { checkServiceOutageStatusSaga } from "./workflows";

it.each<[body: string, shown: unknown[]]>([
  ['{"message":"No {heating} today","url":"https://status"}', ["No {heating} today"]],
  ['{"message":"No heating","title":{"en":"odd"},"matches":"odd"}', ["No heating"]],
  ['{"message":"For owners of a boat","matches":[{"type":"boat"}]}', []],
  ['{"message":{"text":"odd"}}', []],
  ['["odd"]', []],
  ["<html>", []],
  ["", []],
])("shows of the published file %s", async (body, shown) => {
  const store = createTestStore();
  store.dispatch(loadConfig({ config: { platformIncidentMessagesUrl: "https://outages/" } }));
  vi.stubGlobal("fetch", async () => new Response(body));
  await store.runWorkflow(checkServiceOutageStatusSaga);
  expect(getAlertItems(store.getState()).map(({ text }) => text?.values?.message)).toEqual(shown);
  expect(getServiceOutageStatus(store.getState()).title).toBeUndefined();
});
