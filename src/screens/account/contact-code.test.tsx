import { configureStore, type UnknownAction } from "@reduxjs/toolkit";
import { render } from "@testing-library/react";
import { Provider } from "react-redux";
import { beforeAll, expect, it, onTestFinished } from "vitest";
import { moveClock, now, resetClock } from "@/phone/clock";
import { rootReducer } from "@/state/root-reducer";
import { verifyContact } from "@/state/user/actions";
import { CookieStore } from "@/storage/cookie-store";
import { ContactCode } from "./contact-code";

beforeAll(() => CookieStore.load());

it("sends a second code within the minute only to another address", () => {
  onTestFinished(resetClock);
  const sent: string[] = [];
  const store = configureStore({
    reducer: (state, action: UnknownAction) => {
      if (verifyContact.match(action)) sent.push(action.payload.value);
      return rootReducer(state, action);
    },
    middleware: (defaults) => defaults({ serializableCheck: false, immutableCheck: false }),
  });
  const open = (value: string) => {
    const { unmount } = render(
      <Provider store={store}>
        <ContactCode type="email" value={value} onConfirmed={() => undefined} />
      </Provider>,
    );
    unmount();
    moveClock(now() + 5000);
  };
  for (const value of ["new@example.com", "new@example.com", "newer@example.com"]) open(value);
  expect(sent).toEqual(["new@example.com", "newer@example.com"]);
  moveClock(now() + 61_000);
  open("newer@example.com");
  expect(sent).toHaveLength(3);
});
