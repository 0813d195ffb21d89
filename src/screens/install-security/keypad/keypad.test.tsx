import { act, fireEvent, screen } from "@testing-library/react";
import { expect, it, vi } from "vitest";
import { renderOnScreen } from "@/components/test-home";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { openTestHome } from "@/state/nodes/test-store";
import { securityPeopleSagas } from "@/state/people/workflows";
import { existingPINSFetched } from "@/state/security/people-actions";
import { startWatcherLists } from "@/state/workflow-runner";
import { keypadMatchComponents } from "./completion";

it("asks nobody for a first PIN who may have one", async () => {
  const store = await openTestHome();
  const state = { name: "PIN_INTRO", value: "PIN_INTRO", context: {}, children: {}, isDone: false };
  const Page = keypadMatchComponents(state, () => undefined);
  renderOnScreen(store, <Page />);
  expect(screen.queryByText("Create PIN")).toBeNull();
  act(() => void store.dispatch(existingPINSFetched({ existingPINs: [] })));
  await screen.findByText("Create PIN");
});

it("asks for the PIN again when the home refuses it", async () => {
  vi.spyOn(corvelNavigate, "currentScreenId", "get").mockReturnValue(screenIds.installSecurityDevices);
  const store = await openTestHome();
  void store.runWorkflow(startWatcherLists, [securityPeopleSagas]);
  store.platform.answer.mockImplementation(async () => Response.json({}, { status: 400 }));
  const send = vi.fn();
  const state = { name: "ENTER_PIN", value: "ENTER_PIN", context: {}, children: {}, isDone: false };
  const Page = keypadMatchComponents(state, send);
  renderOnScreen(store, <Page />);
  for (const button of ["Next", "Done"]) {
    fireEvent.change(screen.getByRole("textbox"), { target: { value: "4711" } });
    fireEvent.click(screen.getByRole("button", { name: button }));
  }
  await screen.findByText("Something's not right. Please try again.");
  expect(send).not.toHaveBeenCalled();
});
