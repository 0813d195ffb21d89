/*
 * Tests the sign-in screen against a real store built from the app's own reducers, with user
 * events typed into the rendered fields. An extra reducer collects the payload of each sign-in
 * attempt, and the tests read that list to see what was sent. No middleware here answers an
 * attempt, so the tests dispatch the success or the failure themselves.
 */
import { combineReducers, configureStore, type UnknownAction } from "@reduxjs/toolkit";
import { act, render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { Provider } from "react-redux";
import { expect, test } from "vitest";
import { requestAlert } from "@/state/alerts/actions";
import { alerts } from "@/state/alerts/reducer";
import { appSetupCompletedError, attemptLogIn, loginSuccess } from "@/state/application/actions";
import { signInErrors } from "@/state/application/messages";
import { application } from "@/state/application/reducer";
import { authentication } from "@/state/authentication/reducer";
import { config } from "@/state/config/reducer";
import { LoginScreen } from "./login-screen";

/**
 * Must return the same array for other actions, so that only attempts change the list.
 */
const sent = (state: unknown[] = [], action: UnknownAction) =>
  attemptLogIn.match(action) ? [...state, action.payload] : state;

function openLoginScreen() {
  const store = configureStore({
    reducer: combineReducers({ alerts, application, authentication, config, sent }),
    // The check for serializable values is off because a failure action carries an Error object.
    middleware: (defaults) => defaults({ serializableCheck: false }),
  });
  render(
    <Provider store={store}>
      <LoginScreen />
    </Provider>,
  );
  return store;
}

const username = () => screen.getByLabelText<HTMLInputElement>("Username / email");
const password = () => screen.getByLabelText<HTMLInputElement>("Password");
/**
 * Matches the start only, since the disabled button has a longer accessible name with the advice
 * on how to enable it.
 */
const login = () => screen.getByRole<HTMLButtonElement>("button", { name: /^Login/ });

// Spaces alone count as empty, because the screen trims before it judges: "  " with "secret"
// leaves the button disabled.
test.each([
  ["", "", false],
  ["  ", "secret", false],
  ["owner@example.com", "  ", false],
  ["owner@example.com", "secret", true],
])("with username '%s' and password '%s' the button works: %s", async (name, secret, isEnabled) => {
  openLoginScreen();
  if (name) await userEvent.type(username(), name);
  if (secret) await userEvent.type(password(), secret);
  expect(login().disabled).toBe(!isEnabled);
});

test("signs in with the Enter key in the password, once there is a username", async () => {
  const store = openLoginScreen();
  await userEvent.type(password(), "secret{Enter}");
  // Enter reaches the submit handler even though the button is disabled, so this covers the
  // handler's own check.
  expect(store.getState().sent).toEqual([]);
  await userEvent.type(username(), "owner@example.com");
  await userEvent.type(password(), "{Enter}");
  expect(store.getState().sent).toHaveLength(1);
});

test("sends the trimmed credentials; a failure is shown and the password typed anew", async () => {
  const store = openLoginScreen();
  await userEvent.type(username(), " Owner@Example.com ");
  await userEvent.type(password(), " Secret ");
  await userEvent.click(login());
  expect(store.getState().sent).toEqual([{ username: "owner@example.com", password: "Secret" }]);
  // The attempt is still unanswered, so the fields are locked and the second click must add
  // nothing to the list.
  expect(username().readOnly).toBe(true);
  await userEvent.click(login());
  expect(store.getState().sent).toHaveLength(1);

  // Alert first, then the end of the attempt. The alert is what empties the password; the username
  // stays for the next try.
  act(() => {
    store.dispatch(requestAlert({ text: signInErrors.notAuthorized, type: "ERROR" }));
    store.dispatch(appSetupCompletedError(new Error("refused")));
  });
  expect(screen.getByRole("alert").textContent).toContain("incorrect");
  expect(username().value).not.toBe("");
  expect(password().value).toBe("");
});

test("goes on telling of its work until the home has taken its place", async () => {
  const store = openLoginScreen();
  await userEvent.type(username(), "owner@example.com");
  await userEvent.type(password(), "secret{Enter}");
  act(() => void store.dispatch(loginSuccess({ isMFAEnabled: false })));
  // Busy is not the same as disabled: the button still takes the click, and the handler has to
  // ignore it.
  expect(login().disabled).toBe(false);
  expect(login().getAttribute("aria-busy")).toBe("true");
  await userEvent.click(login());
  expect(store.getState().sent).toHaveLength(1);
});
