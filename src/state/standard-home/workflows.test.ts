import { expect, it, vi } from "vitest";
import { dismissAllAlerts, requestAlert } from "@/state/alerts/actions";
import { getAlertItems } from "@/state/alerts/selectors";
import { editAction } from "@/state/automations/editor-actions";
import { getIsActionEnabled, getQuickActionsListSortedByName } from "@/state/automations/selectors";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { refreshNodes } from "@/state/hub/actions";
import { createTestStore } from "@/state/nodes/test-store";
import { generic } from "@/texts/feedback";
import { refreshStandardHomeSaga } from "./workflows";

it("keeps a change of an automation that the answer doesn't know yet", async () => {
  const { goTo, platform, runWorkflow, getState, dispatch } = createTestStore();
  goTo("home");
  const action = { id: "hall", name: "Hall", template: "door.1", enabled: true, events: [] };
  const isOn = () => getIsActionEnabled(getState(), { actionId: "hall" });
  platform.readAccount.mockImplementation(async () => Response.json({ actions: [action] }));
  await runWorkflow(refreshStandardHomeSaga);
  expect(isOn()).toBe(true);
  platform.readAccount.mockImplementationOnce(async () => {
    dispatch(editAction({ ...action, enabled: false, entitlements: [] }, "home"));
    return Response.json({ actions: [action] });
  });
  await runWorkflow(refreshStandardHomeSaga);
  expect(isOn()).toBe(false);
});

it("goes on in another home when the user has lost the current one, and keeps nothing of that", async () => {
  const { goTo, platform, runWorkflow, getState } = createTestStore();
  goTo("lost");
  const accountIn = (name: string) => async () =>
    Response.json({
      homes: { homes: [{ id: "left", name: "Left" }] },
      actions: [
        {
          id: name,
          name,
          template: "quick-action.1",
          events: [{ type: "quick-action" }, { group: "then", type: "light" }],
        },
      ],
    });
  platform.readAccount.mockImplementationOnce(accountIn("of the lost home"));
  platform.readAccount.mockImplementationOnce(accountIn("of the other home"));
  await runWorkflow(refreshStandardHomeSaga);
  expect(getCurrentHomeId(getState())).toBe("left");
  expect(getQuickActionsListSortedByName(getState()).map(({ id }) => id)).toEqual(["of the other home"]);
  expect(Object.keys(getState().homes.state)).toEqual(["left"]);
});

it("reads the homes of a new phone once a busy service answers, and tells of no failure", async () => {
  vi.useFakeTimers({ toFake: ["setTimeout"] }).setTimerTickMode("nextTimerAsync");
  const { platform, runWorkflow, getState } = createTestStore();
  const homes = [{ id: "home", name: "Elm Road" }];
  platform.readAccount.mockImplementation(async () => Response.json({ homes: { homes } }));
  for (let count = 0; count < 4; count += 1)
    platform.readAccount.mockImplementationOnce(async () => Response.json({}, { status: 429 }));
  await runWorkflow(refreshStandardHomeSaga);
  expect([getCurrentHomeId(getState()), getAlertItems(getState())]).toEqual(["home", []]);
  vi.useRealTimers();
});

it("tells once that the home can't be read, until that has worked again, and not over how a change has ended", async () => {
  const { goTo, platform, runWorkflow, getState, dispatch } = createTestStore();
  goTo("home");
  const refresh = async () => {
    dispatch(dismissAllAlerts());
    await runWorkflow(refreshStandardHomeSaga);
    return getAlertItems(getState()).map(({ type }) => type);
  };
  platform.readAccount.mockImplementation(async () => Response.json({}, { status: 500 }));
  expect([await refresh(), await refresh()]).toEqual([["ERROR"], []]);
  platform.readAccount.mockImplementationOnce(async () => Response.json({}));
  dispatch(refreshNodes());
  await vi.waitFor(() => expect(getState().hub.isFailureTold).toBe(false));

  for (const type of ["SUCCESS", "ERROR"] as const) {
    dispatch(dismissAllAlerts());
    dispatch(requestAlert({ text: generic.UNEXPECTED_ERROR, type }));
    await runWorkflow(refreshStandardHomeSaga);
    expect(getAlertItems(getState()).map(({ text }) => text)).toEqual([generic.UNEXPECTED_ERROR]);
  }
  expect(await refresh()).toEqual(["ERROR"]);
  platform.readAccount.mockImplementationOnce(async () => Response.json({}));
  await runWorkflow(refreshStandardHomeSaga);
  expect(getAlertItems(getState())).toEqual([]);
});
