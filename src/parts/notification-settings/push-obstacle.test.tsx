import { fireEvent, render, screen } from "@testing-library/react";
import { Provider } from "react-redux";
import { beforeEach, expect, it, onTestFinished, vi } from "vitest";
import { type PushObstacle, pushClient, pushObstacle } from "@/phone/push-client";
import { createTestStore } from "@/state/nodes/test-store";
import { NotificationSetup } from "./notification-setup";

const change = vi.fn();
beforeEach(() => void change.mockReset());

function open(obstacle: PushObstacle, push: boolean) {
  pushObstacle.set(obstacle);
  onTestFinished(() => pushObstacle.set(undefined));
  const notifications = { push, email: true, sms: false };
  render(
    <Provider store={createTestStore()}>
      <NotificationSetup
        {...{ notifications }}
        handleOptionChange={change}
        phoneNumber="07700"
        emailAddress="a@b"
      />
    </Provider>,
  );
  return (name: string) => screen.getByRole("checkbox", { name: new RegExp(`^${name}`) });
}

it.each([
  { push: true, wanted: [] },
  { push: false, wanted: [[{ push: true }]] },
])("ticks notifications once they show here, given $push", async ({ push, wanted }) => {
  vi.spyOn(pushClient, "checkAgain").mockImplementation(async () => pushObstacle.set(undefined));
  const row = open("service", push);
  expect(row("App notification").getAttribute("aria-checked")).toBe("false");
  fireEvent.click(row("App notification"));
  await vi.waitFor(() => expect(row("App notification").getAttribute("aria-checked")).toBe("true"));
  expect(change.mock.calls).toEqual(wanted);
});

it("keeps what was chosen while notifications were tried again", async () => {
  let end = () => {};
  const tried = new Promise<void>((resolve) => {
    end = resolve;
  });
  vi.spyOn(pushClient, "checkAgain").mockImplementation(() => tried.then(() => pushObstacle.set(undefined)));
  const row = open("service", false);
  const isTicked = (name: string) => row(name).getAttribute("aria-checked");
  fireEvent.click(row("App notification"));
  fireEvent.click(row("Text message"));
  end();
  await vi.waitFor(() => expect(isTicked("App notification")).toBe("true"));
  expect(isTicked("Text message")).toBe("true");
});

it("keeps one way that reaches the user, where notifications can't show", async () => {
  const row = open("browser", true);
  fireEvent.click(row("Email"));
  expect(change).not.toHaveBeenCalled();
  fireEvent.click(row("App notification"));
  await vi.waitFor(() =>
    expect(document.body.textContent).toContain("This browser can't show notifications."),
  );
  expect(row("App notification").getAttribute("aria-checked")).toBe("false");
});
