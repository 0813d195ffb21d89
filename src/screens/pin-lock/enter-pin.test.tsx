import { combineReducers, configureStore } from "@reduxjs/toolkit";
import { act, render } from "@testing-library/react";
import { Provider } from "react-redux";
import { expect, test, vi } from "vitest";
import { biometry } from "@/phone/biometry";
import { askForPin, loadPinData } from "@/state/pin/actions";
import { wishMessages } from "@/state/pin/messages";
import { pin } from "@/state/pin/reducer";
import { EnterPin } from "./enter-pin";

test("tells what unlocking does besides, also if that is asked for while the phone looks for its user", () => {
  vi.spyOn(biometry, "getType").mockReturnValue("Face ID");
  const authenticate = vi.spyOn(biometry, "authenticate").mockReturnValue(new Promise(() => {}));
  const store = configureStore({
    reducer: combineReducers({ pin }),
    middleware: (defaults) => defaults({ serializableCheck: false }),
  });
  store.dispatch(loadPinData({ biometryEnabled: true }));
  render(
    <Provider store={store}>
      <EnterPin />
    </Provider>,
  );
  act(() => void store.dispatch(askForPin({ wish: wishMessages.stopAlarm, answer: () => {} })));
  expect(authenticate.mock.calls.map(([reason, { aborted }]) => [reason, aborted])).toEqual([
    ["Unlock Corvel", true],
    ["Unlocking also stops the alarm.", false],
  ]);
});
