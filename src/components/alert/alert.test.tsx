import { combineReducers, configureStore, type UnknownAction } from "@reduxjs/toolkit";
import { act, fireEvent, render, screen } from "@testing-library/react";
import type { ReactNode } from "react";
import { Provider } from "react-redux";
import { expect, onTestFinished, test, vi } from "vitest";
import { Toaster } from "@/components/toast/toaster";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { ScreenContext } from "@/navigation/screen-context";
import { screenIds } from "@/navigation/screen-ids";
import { stackHost } from "@/navigation/stack-host";
import { type AlertRequest, dismissAlert, requestAlert, requestToast } from "@/state/alerts/actions";
import { EMERGENCY_ALERT_ID } from "@/state/alerts/ids";
import { alerts } from "@/state/alerts/reducer";
import { closePinLockModal, openPinLockModal } from "@/state/pin/actions";
import { pin } from "@/state/pin/reducer";
import { generic } from "@/texts/feedback";
import { Alert } from "./alert";
import { NewsFrame } from "./news-frame";

const message = (defaultMessage: string) => ({ id: defaultMessage, defaultMessage });

const followed = (state: unknown = null, { payload }: UnknownAction) => payload ?? state;

function showAlerts(requests: AlertRequest[], includedAlerts?: string[]) {
  const store = configureStore({
    reducer: combineReducers({ alerts, followed }),
    middleware: (defaults) => defaults({ serializableCheck: false }),
  });
  for (const request of requests) store.dispatch(requestAlert(request));
  render(
    <Provider store={store}>
      <Alert includedAlerts={includedAlerts} />
    </Provider>,
  );
  return store;
}

const shown = () => screen.queryAllByRole("alert").map((banner) => banner.textContent);

test.each([
  ["every alert", undefined, ["alarm", "generic", "listed", "other"]],
  ["the listed and the generic alerts", ["LISTED"], ["alarm", "generic", "listed"]],
])(
  "shows %s, the alarm's first and then the oldest, and never a hidden one",
  (_, includedAlerts, expected) => {
    showAlerts(
      [
        { text: message("generic") },
        { id: "LISTED", text: message("listed") },
        { id: "OTHER", text: message("other") },
        { type: "HIDDEN", text: message("hidden") },
        { id: EMERGENCY_ALERT_ID, text: message("alarm") },
      ],
      includedAlerts,
    );
    expect(shown()).toEqual(expected);
  },
);

test("nothing is pressed where an alert has just come or gone, and moved what stands below it", async () => {
  const isShielded = () => document.querySelector("body > [aria-hidden=true]") !== null;
  const store = showAlerts([]);
  for (const change of [requestAlert({ id: "alarm" }), dismissAlert("alarm")]) {
    await vi.waitUntil(() => !isShielded());
    act(() => void store.dispatch(change));
    expect(isShielded()).toBe(true);
  }
});

test("a call to action opens its screen, runs its handler and dispatches its action", () => {
  const push = vi.spyOn(corvelNavigate, "push").mockResolvedValue();
  const cta = {
    type: "learn-more",
    payload: "outage",
    label: message("Learn more"),
    navigation: { route: screenIds.settings, options: { id: "1" } },
    onPress: (dismiss: (id: string) => void) => dismiss("ADVICE"),
  };
  const store = showAlerts([
    { id: "OUTAGE", text: message("outage"), cta: [cta] },
    { id: "ADVICE", text: message("advice") },
  ]);
  fireEvent.click(screen.getByRole("button", { name: "Learn more" }));
  expect(push).toHaveBeenCalledWith(screenIds.settings, { id: "1" });
  expect(shown()).toEqual(["outageLearn more"]);
  expect(store.getState().followed).toBe("outage");
});

test("of two links with the same text each does its own, and a word of the text can open a screen", () => {
  const push = vi.spyOn(corvelNavigate, "push").mockResolvedValue();
  const link = (payload: string) => ({ type: "learn-more", payload, label: message("Learn more") });
  const store = showAlerts([
    {
      text: {
        ...message("See <a>what helps</a>."),
        isInternalLink: true,
        linkHref: screenIds.troubleshootingHeatingOrHubOffline,
        passProps: { productId: "1" },
      },
      cta: [link("first"), link("second")],
    },
  ]);
  const [, second] = screen.getAllByRole("button", { name: "Learn more" });
  fireEvent.click(second as HTMLElement);
  expect(store.getState().followed).toBe("second");
  expect(shown()[0]).toContain("See what helps.");
  fireEvent.click(screen.getByRole("link", { name: "what helps" }));
  expect(push).toHaveBeenCalledExactlyOnceWith(screenIds.troubleshootingHeatingOrHubOffline, {
    productId: "1",
  });
});

test.each([
  ["is gone once the user has seen it and left the page", 2000, ["outage"]],
  ["shows on the next page when it comes up as one closes", 500, ["saved", "outage", "done"]],
])("what is told %s", async (_, time, left) => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  await stackHost.commands.setRoot({ id: "page" });
  const store = configureStore({ reducer: { alerts } });
  const show = (isVisible: boolean) => (
    <Provider store={store}>
      <ScreenContext value={{ id: "page", key: 1, isVisible }}>
        <Alert />
        <Toaster />
      </ScreenContext>
    </Provider>
  );
  const { rerender } = render(show(true));
  act(() => {
    store.dispatch(requestAlert({ text: message("saved") }));
    store.dispatch(requestAlert({ id: "OUTAGE", text: message("outage") }));
    store.dispatch(requestToast({ id: "done", message: "done", isHappy: true }));
  });
  act(() => void vi.advanceTimersByTime(time));
  await stackHost.commands.push("page", { id: "next page" });
  rerender(show(false));
  const { alertItems, toasts } = store.getState().alerts;
  expect([...alertItems.map(({ contentId }) => contentId), ...toasts.map(({ id }) => id)]).toEqual(left);
});

test("before the PIN is there, the home's news wait for their user", async () => {
  const store = configureStore({ reducer: { alerts, pin } });
  store.dispatch(openPinLockModal());
  store.dispatch(requestAlert({ text: message("Adam has no access") }));
  store.dispatch(requestAlert({ id: EMERGENCY_ALERT_ID, text: message("alarm") }));
  store.dispatch(requestAlert({ text: generic.NETWORK_ERROR }));
  store.dispatch(requestToast({ id: "done", message: "Adam is a guest now", isHappy: true }));
  const { container } = render(
    <Provider store={store}>
      <ScreenContext value={{ id: screenIds.forgotPin, key: 1, isVisible: true }}>
        <NewsFrame>
          <Alert />
        </NewsFrame>
      </ScreenContext>
    </Provider>,
  );
  expect(container.textContent).toBe(generic.NETWORK_ERROR.defaultMessage);
  act(() => void store.dispatch(closePinLockModal()));
  for (const news of ["alarm", "Adam has no access", "Adam is a guest now"])
    expect(container.textContent).toContain(news);
});

test("a page that has no place for alerts tells them all the same", () => {
  const store = configureStore({ reducer: { alerts } });
  store.dispatch(requestAlert({ text: message("saved") }));
  const show = (page: ReactNode) => (
    <Provider store={store}>
      <NewsFrame>{page}</NewsFrame>
    </Provider>
  );
  const { rerender } = render(show(null));
  expect(shown()).toEqual(["saved"]);
  rerender(show(<Alert />));
  expect(shown()).toEqual(["saved"]);
});
