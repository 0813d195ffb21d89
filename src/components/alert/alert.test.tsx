import { combineReducers, configureStore, type UnknownAction } from "@reduxjs/toolkit";
import { fireEvent, render, screen } from "@testing-library/react";
import { Provider } from "react-redux";
import { expect, test, vi } from "vitest";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { type AlertRequest, requestAlert } from "@/state/alerts/actions";
import { alerts } from "@/state/alerts/reducer";
import { Alert } from "./alert";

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
  ["every alert", undefined, ["generic", "listed", "other"]],
  ["the listed and the generic alerts", ["LISTED"], ["generic", "listed"]],
])("shows %s, oldest first, and never a hidden one", (_, includedAlerts, expected) => {
  showAlerts(
    [
      { text: message("generic") },
      { id: "LISTED", text: message("listed") },
      { id: "OTHER", text: message("other") },
      { type: "HIDDEN", text: message("hidden") },
    ],
    includedAlerts,
  );
  expect(shown()).toEqual(expected);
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
