/*
 * Runs the rename page on a store filled from a simulated home, with writeNode mocked to refuse a
 * name or to hold its answer back. The first test takes two devices through refusal, retry and
 * leaving; the second lets the home stay silent until a way on appears. Both end by checking that
 * onDone was called exactly once.
 */
import { act, fireEvent, screen } from "@testing-library/react";
import { expect, it, vi } from "vitest";
import { renderOnScreen } from "@/components/test-home";
import { getDeviceItems } from "@/state/devices/selectors";
import { openTestHome } from "@/state/nodes/test-store";
import { SimulatedHome } from "../../../simulator/simulated-home";
import { RenameDevice } from "./rename-device";

const press = (name: string) => fireEvent.click(screen.getByRole("button", { name }));
/** The buttons take presses only once their effects have run. */
const rest = () => act(async () => undefined);
async function seeUnsaved() {
  await screen.findByText("This name isn't saved yet");
  await rest();
}
const field = () => screen.getByRole<HTMLInputElement>("textbox");

it("saves each name by itself, and stays with one that the home refuses until that is saved or left", async () => {
  const store = await openTestHome(new SimulatedHome().graph.snapshot("elm-road"));
  const devices = getDeviceItems(store.getState())
    .filter(({ type }) => type === "activeplug")
    .slice(0, 2);
  const { writeNode } = store.platform;
  const onDone = vi.fn();
  renderOnScreen(store, <RenameDevice devices={devices} onDone={onDone} countryCode="GB" isSaving={false} />);
  const [first, second] = devices.map(({ state }) => state.name);
  expect(field().value).toBe(first);

  // Only the next write gets the 400. The second press of Save sends the same text again and goes
  // through, which brings up the second device.
  writeNode.mockImplementationOnce(async () => Response.json({}, { status: 400 }));
  fireEvent.change(field(), { target: { value: "Attic" } });
  press("Save");
  await seeUnsaved();
  expect(field().value).toBe("Attic");
  press("Save");
  await vi.waitFor(() => expect(field().value).toBe(second));
  await rest();
  // The refused write and its retry both went to the first device.
  expect(writeNode.mock.calls.map(([id]) => id)).toEqual([devices[0]?.id, devices[0]?.id]);

  // The way on belonged to the first device's refusal and must not carry over to the second.
  expect(screen.queryByRole("button", { name: "Continue anyway" })).toBeNull();
  writeNode.mockImplementationOnce(async () => Response.json({}, { status: 400 }));
  fireEvent.change(field(), { target: { value: "Cellar" } });
  press("Save");
  await seeUnsaved();
  expect(onDone).not.toHaveBeenCalled();
  press("Continue anyway");
  expect(onDone).toHaveBeenCalledOnce();
});

it("offers a way on while the home is silent, and takes it once", async () => {
  const store = await openTestHome(new SimulatedHome().graph.snapshot("elm-road"));
  const devices = getDeviceItems(store.getState()).filter(({ type }) => type === "activeplug");
  let answer: () => void = () => undefined;
  // The promise runs its callback at once, so answer already holds the resolver when the write
  // starts to wait.
  const isOver = new Promise<void>((resolve) => (answer = resolve));
  store.platform.writeNode.mockImplementationOnce(async () => {
    await isOver;
    return Response.json({});
  });
  const onDone = vi.fn();
  const page = { onDone, countryCode: "GB", isSaving: false };
  renderOnScreen(store, <RenameDevice devices={devices.slice(0, 1)} {...page} />);
  fireEvent.change(field(), { target: { value: "Attic" } });
  // The clock is faked before the press, so that the wait which the press starts can be moved by
  // hand: nothing is offered at 9 seconds, and the offer is there at 10.
  vi.useFakeTimers();
  press("Save");
  await act(() => vi.advanceTimersByTimeAsync(9000));
  expect(screen.queryByRole("button", { name: "Continue anyway" })).toBeNull();
  await act(() => vi.advanceTimersByTimeAsync(1000));
  screen.getByText(/^Your home hasn't answered yet/);
  press("Continue anyway");
  vi.useRealTimers();
  // The write succeeds after the user has gone on, and this late success must not call onDone
  // again.
  answer();
  await vi.waitFor(() => expect(screen.queryByRole("button", { name: "Continue anyway" })).toBeNull());
  expect(onDone).toHaveBeenCalledOnce();
});
