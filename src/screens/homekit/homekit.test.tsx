import { act, fireEvent, render, screen } from "@testing-library/react";
import type { ReactElement } from "react";
import { Provider } from "react-redux";
import { beforeEach, expect, it, vi } from "vitest";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { appInfo } from "@/phone/app-info";
import * as dialogs from "@/phone/dialogs";
import { CorvelHomeKit } from "@/phone/homekit";
import { setLoading } from "@/state/homekit/actions";
import { getHomeKitIsPaired } from "@/state/homekit/selectors";
import { openTestHome } from "@/state/nodes/test-store";
import { toReport } from "../../../simulator/attributes";
import { SimulatedHome } from "../../../simulator/simulated-home";
import { HomeKit } from "./homekit";
import { HomeKitHomes } from "./homes";
import { HomeKitPaired } from "./paired";
import { HomeKitUnlink } from "./unlink";

beforeEach(() => {
  vi.spyOn(corvelNavigate, "pop").mockResolvedValue();
  vi.spyOn(CorvelHomeKit, "initialize").mockResolvedValue();
});

async function open(page: ReactElement, values: Record<string, unknown> = {}) {
  const home = new SimulatedHome();
  const named = Object.entries(values).map(([name, value]) => [`homekit_integration_v1.${name}`, value]);
  home.graph.report("elm-road-hub", toReport(Object.fromEntries(named)));
  const store = await openTestHome(home.graph.all("elm-road"));
  render(<Provider store={store}>{page}</Provider>);
  return store;
}

const press = (name: string) =>
  fireEvent.click(screen.getAllByRole("button", { name }).at(-1) as HTMLElement);
const homes = [
  { id: "one", name: "Flat", isPrimary: false },
  { id: "two", name: "House", isPrimary: true },
];
const READY = { status: "ENABLED", setupCode: "123-45-678", setupPayload: "X-HM://1" };

it.each<[chosen: string, homes: { id: string; name: string; isPrimary: boolean }[]]>([
  ["House", homes],
  ["Flat", homes.map((home) => ({ ...home, isPrimary: false }))],
])("proposes %s", async (chosen, given) => {
  await open(<HomeKitHomes homes={given} />, READY);
  const radios = screen.getAllByRole("radio") as HTMLElement[];
  expect(radios.map((radio) => radio.getAttribute("aria-checked"))).toEqual(
    given.map(({ name }) => String(name === chosen)),
  );
});

it.each<[build: string, isCodeShown: boolean]>([
  ["com.corvel.app", false],
  ["com.corvel.app.beta", true],
])("shows the hub's code unless the phone gets it from the app: %s", async (bundleId, isCodeShown) => {
  vi.spyOn(appInfo, "bundleId", "get").mockReturnValue(bundleId);
  await open(<HomeKitHomes homes={homes} />, READY);
  press("Next");
  expect(screen.queryByText("123-45-678") !== null).toBe(isCodeShown);
  expect(screen.queryByText("Your Corvel Hub is ready to join the Home app.") !== null).toBe(!isCodeShown);
});

it("offers help where the hub has no code, and the way out where it is linked", async () => {
  await open(<HomeKit />, { status: "ENABLED" });
  expect(screen.queryByRole("button", { name: "Link" })).toBeNull();
  expect(screen.getByRole("button", { name: "Need help?" })).toBeTruthy();
  await open(<HomeKit />, { ...READY, paired: true });
  expect(screen.getByRole("button", { name: "Unlink" })).toBeTruthy();
});

it("tells of a linked hub only once that is done", async () => {
  const store = await open(<HomeKitPaired />);
  expect(screen.getByText("Your hub is linked")).toBeTruthy();
  act(() => void store.dispatch(setLoading(true)));
  expect(screen.queryByText("Your hub is linked")).toBeNull();
});

it("unlinks a hub only after two confirmations", async () => {
  const ask = vi.spyOn(dialogs, "showDialog").mockResolvedValueOnce(0).mockResolvedValue(1);
  const store = await open(<HomeKitUnlink />, { ...READY, paired: true });
  const isPaired = () => getHomeKitIsPaired(store.getState());
  expect(CorvelHomeKit.initialize).toHaveBeenCalledOnce();
  press("Unlink HomeKit");
  await vi.waitFor(() => expect(ask).toHaveBeenCalledOnce());
  expect(screen.queryByText(/^Your hub leaves/)).toBeNull();
  press("Unlink HomeKit");
  await screen.findByText(/^Your hub leaves/);
  press("Cancel");
  expect(isPaired()).toBe(true);
  press("Unlink HomeKit");
  await screen.findByText(/^Your hub leaves/);
  press("Unlink");
  expect([isPaired(), vi.mocked(corvelNavigate.pop).mock.calls.length]).toEqual([false, 1]);
});

it("looks for no accessory of a hub that isn't linked", async () => {
  await open(<HomeKitUnlink />);
  expect(CorvelHomeKit.initialize).not.toHaveBeenCalled();
});
