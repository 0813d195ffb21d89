import { configureStore } from "@reduxjs/toolkit";
import { fireEvent, render, screen } from "@testing-library/react";
import { Provider } from "react-redux";
import { expect, test } from "vitest";
import { rootReducer } from "@/state/root-reducer";
import { setTextSizeOffset } from "@/state/text-size/actions";
import { getTextSizeOffset } from "@/state/text-size/selectors";
import { TextSize } from "./text-size";

test.each([
  ["0", -3],
  ["6", 6],
])("letting go at position %s makes texts larger by %i", (position, offset) => {
  const store = configureStore({
    reducer: rootReducer,
    middleware: (defaults) => defaults({ serializableCheck: false, immutableCheck: false }),
  });
  // No position of the slider.
  store.dispatch(setTextSizeOffset({ offset: 3 }));
  render(
    <Provider store={store}>
      <TextSize />
    </Provider>,
  );
  const slider = screen.getByRole<HTMLInputElement>("slider", { name: "Value selector" });
  expect(slider.value).toBe("3");

  fireEvent.pointerDown(slider);
  fireEvent.change(slider, { target: { value: position } });
  expect(getTextSizeOffset(store.getState())).toBe(3);
  fireEvent.pointerUp(slider);
  expect(getTextSizeOffset(store.getState())).toBe(offset);
});
