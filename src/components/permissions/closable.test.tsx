import { screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test, vi } from "vitest";
import { Button } from "@/components/button/button";
import { renderInHome } from "@/components/test-home";
import { getAlertItems } from "@/state/alerts/selectors";
import { Closable } from "./closable";

test.each([undefined, { id: "offline", defaultMessage: "It is offline" }])(
  "closed because of %s",
  async (reason) => {
    const press = vi.fn();
    const store = renderInHome(
      <Closable reason={reason} name="Lamp">
        <Button message="Boost" onPress={press} />
      </Closable>,
    );
    const control = reason ? screen.getByRole("button", { name: /Lamp/ }) : screen.getByText("Boost");
    await userEvent.click(control);
    expect(press).toHaveBeenCalledTimes(reason ? 0 : 1);
    expect(getAlertItems(store.getState()).map(({ text }) => text)).toEqual(reason ? [reason] : []);
  },
);
