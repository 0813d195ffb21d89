import { expect, it, vi } from "vitest";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { getAlertItems } from "@/state/alerts/selectors";
import { receiveNodesSuccess } from "@/state/hub/actions";
import { createTestStore } from "@/state/nodes/test-store";
import { refreshStandardHomeSaga } from "@/state/standard-home/workflows";
import { startWatcherLists } from "@/state/workflow-runner";
import { leaveHome } from "./actions";
import { switchHomeSagas } from "./switch-workflow";

it.each([
  { what: "was removed from the home", isLeaving: false, told: ["homes.access-ended"], places: 1 },
  { what: "is leaving the home", isLeaving: true, told: [], places: 0 },
])("closes the pages of a home with a word to whoever $what", async ({ isLeaving, told, places }) => {
  const { platform, getState, dispatch, runWorkflow } = createTestStore();
  const goHome = vi.spyOn(corvelNavigate, "goHome").mockResolvedValue();
  dispatch(receiveNodesSuccess({ homes: { homes: [{ id: "home", name: "Elm Road" }] } }));
  await runWorkflow(startWatcherLists, [switchHomeSagas]);
  platform.readAccount.mockImplementation(async () => Response.json({ homes: { homes: [] } }));
  if (isLeaving) dispatch(leaveHome({ homeId: "home" }));
  // The devices of the home can't be read either.
  await runWorkflow(refreshStandardHomeSaga, new Error("Forbidden"));
  expect(getAlertItems(getState()).map(({ text }) => text?.id)).toEqual(told);
  expect(goHome).toHaveBeenCalledTimes(places);
});
