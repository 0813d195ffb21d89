import { cleanup, fireEvent, render, screen } from "@testing-library/react";
import { Provider } from "react-redux";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { sendNodeUpdate } from "@/channel/node-operations";
import { withAttributes } from "@/nodes/nodes-adapter";
import { changeNodes } from "@/nodes/nodes-api";
import { reported } from "@/nodes/test-home";
import { getAlertItems } from "@/state/alerts/selectors";
import { openTestHome, type TestStore } from "@/state/nodes/test-store";
import { HeatingControl } from "./heating-control";

vi.mock("@/channel/node-operations", () => ({ sendNodeUpdate: vi.fn() }));

let store: TestStore;

beforeEach(async () => {
  vi.mocked(sendNodeUpdate).mockReset().mockResolvedValue();
  store = await openTestHome();
  store.setChannel(true);
  render(
    <Provider store={store}>
      <HeatingControl id="zone1-heating" />
    </Provider>,
  );
});
afterEach(cleanup);

const press = (name: RegExp) => fireEvent.click(screen.getByRole("button", { name }));
const activeMode = () => screen.queryByRole("button", { name: /selected/ })?.textContent;
const report = (id: string, values: Record<string, unknown>) =>
  store.dispatch(changeNodes("home", [id], (node) => withAttributes(node, reported(values, 2000))));

test("a refused mode returns to what the zone holds, with one message", async () => {
  let refuse = () => {};
  vi.mocked(sendNodeUpdate).mockReturnValue(
    new Promise((_, reject) => {
      refuse = () => reject(new Error("INVALID"));
    }),
  );
  press(/^Off/);
  await vi.waitFor(() => expect(activeMode()).toBe("Off"));
  refuse();
  await vi.waitFor(() => expect(activeMode()).toBe("Manual"));
  expect(getAlertItems(store.getState())).toHaveLength(1);
});

test("a boost can be made longer and stopped", async () => {
  press(/^Boost/);
  press(/1 hour and 0 minutes remaining/);
  fireEvent.click(screen.getByRole("option", { name: "30" }));
  press(/^Done/);
  await vi.waitFor(() => expect(screen.getByText("01:30")).toBeTruthy());
  await vi.waitFor(() => press(/^Stop/));
  await vi.waitFor(() => expect(activeMode()).toBe("Manual"));
});

test("the page follows a zone that goes out of reach and comes back", async () => {
  report("zone1-heating", { "physical_device_v1.presence": "ABSENT" });
  await vi.waitFor(() => expect(screen.getByText("Offline")).toBeTruthy());
  expect(screen.queryByRole("slider")).toBeNull();
  report("zone1-heating", { "physical_device_v1.presence": "PRESENT" });
  await vi.waitFor(() => expect(screen.getByRole("slider")).toBeTruthy());
});
