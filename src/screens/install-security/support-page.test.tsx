/*
 * Runs the support chat on an actual journey run and checks that its turns pile up instead of
 * replacing one another. The wrapper component starts the run, steers it to the support states and
 * hands the current state to the page. The test then presses the answer buttons and reads the text
 * of the whole document.
 */
import { act, fireEvent, screen } from "@testing-library/react";
import { useEffect, useState, useSyncExternalStore } from "react";
import { expect, it } from "vitest";
import { renderInHome } from "@/components/test-home";
import { typeNames } from "@/nodes/profile";
import { phoneProfile } from "@/phone/profile";
import { getDeviceIntroMachines } from "@/state/install-security/intros";
import { Run } from "@/state/journeys/run-chart";
import { SupportPage } from "./support-page";

/**
 * May be undefined, which is why the wrapper guards its use of the run.
 */
const chart = getDeviceIntroMachines({ journeyType: typeNames.MOTION_SENSOR, model: "PFMVX001" });

const callUs = "Call us";
const Call = ({ isModalVisible }: { isModalVisible: boolean }) => isModalVisible && <p>{callUs}</p>;

function Chat() {
  const [run] = useState(() => chart && new Run(chart));
  // Hooks can't be called conditionally, so without a run this subscribes to nothing and returns
  // an unsubscribe that does nothing.
  const state = useSyncExternalStore(run?.subscribe ?? (() => () => {}), () => run?.getState());
  useEffect(() => {
    run?.start();
    // Sent in this order after `start`, because the page appears once the state's value begins
    // with SUPPORT.
    for (const word of ["NEXT", "SUPPORT"]) run?.send(word);
    return run?.leave;
  }, [run]);
  return run && state?.value.startsWith("SUPPORT") ? (
    <SupportPage current={state} send={run.send} values={{ firstName: "Olivia" }} Call={Call} />
  ) : null;
}

it("asks one thing after the other, and offers a call once nothing has helped", async () => {
  phoneProfile.set({ ...phoneProfile.get(), isMotionReduced: true });
  renderInHome(<Chat />);
  const answer = (name: string) =>
    act(async () => void fireEvent.click(screen.getByRole("button", { name })));
  expect(document.body.textContent).toContain("Hello Olivia.");
  await answer("Done");
  await answer("No");
  await answer("Done");
  // Two matches show that the question was asked again while its first turn stayed in the list.
  expect(document.body.textContent?.match(/Do you see a flashing amber light\?/g)).toHaveLength(2);
  expect(screen.queryByText(callUs)).toBeNull();
  await answer("No");
  expect(screen.getByText(callUs)).toBeTruthy();
});
