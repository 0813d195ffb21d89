import { act, fireEvent, screen } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { renderInHome } from "@/components/test-home";
import { claimHubFailure, claimHubSuccess } from "@/state/install-hub/security-actions";
import { getTavik2InstallationStatus } from "@/state/install-hub/selectors";
import { InstallSecurityTavik2 } from "./install-security-tavik2";

const press = (name: string) => fireEvent.click(screen.getByRole("button", { name }));
const type = (value: string) => fireEvent.change(screen.getByRole("textbox"), { target: { value } });

function show() {
  const host = { onInstallAnotherDevice: vi.fn(), onExit: vi.fn() };
  const store = renderInHome(<InstallSecurityTavik2 {...host} />);
  const tell = (action: Parameters<typeof store.dispatch>[0]) => act(() => void store.dispatch(action));
  return { ...host, ...store, tell };
}

test("leads from a hub without lights to its ID, and on once the hub is claimed", () => {
  const { tell, getState, onExit } = show();
  for (const name of ["Get started", "Next", "No lights", "No"]) press(name);
  const [firstYes, secondYes] = screen.getAllByRole("button", { name: "Yes" });
  expect(firstYes?.getAttribute("aria-disabled")).toBe("true");
  fireEvent.click(secondYes as HTMLElement);

  type("HUB12");
  expect(screen.queryByRole("button", { name: "Next" })).toBeNull();
  type("HUB123");
  press("Next");
  expect(getTavik2InstallationStatus(getState())).toBe("IN_PROGRESS");
  tell(claimHubFailure());
  screen.getByText("Hub ID is not valid");
  press("Try Again");
  expect((screen.getByRole("textbox") as HTMLInputElement).value).toBe("");

  type("HUB123");
  press("Next");
  tell(claimHubSuccess({}));
  press("Exit Keepward setup");
  expect(onExit).toHaveBeenCalledOnce();
});

test("an earlier claim doesn't answer for this one", () => {
  const { tell } = show();
  tell(claimHubSuccess({}));
  for (const name of ["Get started", "Next", "Next"]) press(name);
  screen.getByText("Enter your Hub ID");
});
