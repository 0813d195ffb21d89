import { expect, it, vi } from "vitest";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { getAlertItems } from "@/state/alerts/selectors";
import { leaveHome } from "@/state/homes/actions";
import { getCurrentHome } from "@/state/homes/selectors";
import { receiveNodesSuccess } from "@/state/hub/actions";
import { createTestStore } from "@/state/nodes/test-store";
import { switchOnSecurityMode } from "@/state/security/actions";
import { getIsUserInSecurityMode } from "@/state/security/selectors";
import { refreshStandardHomeSaga } from "./workflows";

it.each([
  { what: "was removed from the home", isLeaving: false, told: ["homes.access-ended"], open: ["Elm Road"] },
  { what: "is leaving the home", isLeaving: true, told: [], open: [] },
])("closes the pages of a home with a word to whoever $what", async ({ isLeaving, told, open }) => {
  const { platform, getState, dispatch, runWorkflow } = createTestStore();
  const left: (string | undefined)[] = [];
  vi.spyOn(corvelNavigate, "goHome").mockImplementation(async () => {
    left.push(getCurrentHome(getState())?.name);
  });
  dispatch(receiveNodesSuccess({ homes: { homes: [{ id: "home", name: "Elm Road" }] } }));
  platform.readAccount.mockImplementation(async () => Response.json({ homes: { homes: [] } }));
  if (isLeaving) dispatch(leaveHome({ homeId: "home" }));
  dispatch(switchOnSecurityMode());
  // The devices of the home can't be read either.
  await runWorkflow(refreshStandardHomeSaga, new Error("Forbidden"));
  expect(getAlertItems(getState()).map(({ text }) => text?.id)).toEqual(told);
  // The pages have gone before the devices that they show.
  expect(left).toEqual(open);
  // Whoever leaves stays in the view that they are in.
  expect(getIsUserInSecurityMode(getState())).toBe(isLeaving);
});
