/*
 * Checks that the form for the home's Wi-Fi withdraws its way back once the credentials are sent.
 * It renders the form in a test home, fills in a network name and submits it.
 */
import { fireEvent, screen } from "@testing-library/react";
import { expect, it } from "vitest";
import { renderOnScreen } from "@/components/test-home";
import { openTestHome } from "@/state/nodes/test-store";
import { ConnectWifiForm } from "./connecting";

it("stays until the bridge has answered, whose answer would lead on from another page", async () => {
  renderOnScreen(await openTestHome(), <ConnectWifiForm />);
  // Uses queryByRole, which gives null for a missing button where getByRole would throw, as the
  // absence is what counts at the end.
  const getWayBack = () => screen.queryByRole("button", { name: /^Back/ });
  expect(getWayBack()).not.toBeNull();
  // The name can be typed because no network was chosen beforehand.
  fireEvent.change(screen.getByLabelText("Network name"), { target: { value: "Marsh Home" } });
  fireEvent.click(screen.getByRole("button", { name: "Next" }));
  // Submitting sets the form to loading before the credentials are dispatched, so the button is
  // gone without waiting for an answer.
  expect(getWayBack()).toBeNull();
});
