import { fireEvent, render, screen } from "@testing-library/react";
import { useState } from "react";
import { Provider } from "react-redux";
import { beforeEach, expect, it, onTestFinished, vi } from "vitest";
import { type PushObstacle, pushClient, pushObstacle } from "@/phone/push-client";
import { createTestStore } from "@/state/nodes/test-store";
import { NotificationSetup } from "./notification-setup";

const change = vi.fn();
beforeEach(() => void change.mockReset());

type Channels = Record<"push" | "email" | "sms", boolean>;

function Setup({ chosen }: { chosen: Channels }) {
  const [notifications, setNotifications] = useState(chosen);
  const choose = (wanted: Partial<Channels>) => {
    change(wanted);
    setNotifications({ ...notifications, ...wanted });
  };
  return (
    <NotificationSetup
      {...{ notifications }}
      handleOptionChange={choose}
      phoneNumber="07700"
      emailAddress="a@b"
    />
  );
}

function open(obstacle: PushObstacle, chosen: Channels) {
  pushObstacle.set(obstacle);
  onTestFinished(() => pushObstacle.set(undefined));
  render(
    <Provider store={createTestStore()}>
      <Setup chosen={chosen} />
    </Provider>,
  );
  const row = (name: string) => screen.getByRole("checkbox", { name: new RegExp(`^${name}`) });
  return {
    isTicked: (name: string) => row(name).getAttribute("aria-checked"),
    press: (name: string) => fireEvent.click(row(name)),
  };
}

it("shows what the account has chosen on a phone that shows no notifications, and switches it off there", () => {
  const { isTicked, press } = open("browser", { push: true, email: true, sms: false });
  expect(screen.getByRole("note").textContent).toContain("This browser can't show notifications.");
  expect(isTicked("App notification")).toBe("true");
  press("App notification");
  expect(isTicked("App notification")).toBe("false");
  expect(change.mock.calls).toEqual([[{ push: false }]]);
});

it("keeps one way that reaches the user, where notifications can't show", () => {
  const { isTicked, press } = open("browser", { push: true, email: true, sms: false });
  press("Email");
  expect(change).not.toHaveBeenCalled();
  expect(document.body.textContent).toContain("App notifications don't show on this phone.");
  press("Text message");
  press("Email");
  expect([isTicked("Text message"), isTicked("Email")]).toEqual(["true", "false"]);
});

it("asks a phone at once whose user switches notifications on", () => {
  const ask = vi.spyOn(pushClient, "requestPermissions").mockResolvedValue();
  const { press } = open("unasked", { push: false, email: true, sms: false });
  press("App notification");
  expect(change.mock.calls).toEqual([[{ push: true }]]);
  expect(ask).toHaveBeenCalledOnce();
});
