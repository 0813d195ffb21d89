import { render, screen } from "@testing-library/react";
import { Provider } from "react-redux";
import { expect, it } from "vitest";
import { installZonesError } from "@/state/install-zones/actions";
import { createTestStore } from "@/state/nodes/test-store";
import { ErrorLimit } from "./problems";

it("offers help also where the service keeps the search from finding anything", () => {
  const store = createTestStore();
  store.dispatch(installZonesError(new Error("Failed"), "SERVICE"));
  render(
    <Provider store={store}>
      <ErrorLimit />
    </Provider>,
  );
  screen.getByText("Our service isn't available right now");
  const buttons = screen.getAllByRole("button").map(({ textContent }) => textContent);
  expect(buttons).toEqual(expect.arrayContaining(["Try again", "Contact us"]));
});
