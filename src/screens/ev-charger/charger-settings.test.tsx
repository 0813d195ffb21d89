/*
 * Walks the tariff row of the charger settings through four states of the store: nothing read yet,
 * reading failed, no tariff, and one tariff. The steps share one store and one spy, so their order
 * matters.
 */
import { act, fireEvent, screen } from "@testing-library/react";
import { expect, it, vi } from "vitest";
import { renderOnScreen } from "@/components/test-home";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { loadSettings, registerSettings } from "@/parts/device-settings/setting-table";
import { getAlertItems } from "@/state/alerts/selectors";
import * as tariffs from "@/state/energy-tariffs/actions";
import { openTestHome } from "@/state/nodes/test-store";
import { SimulatedHome } from "../../../simulator/simulated-home";
import { EVChargerSettings } from "./charger-settings";
import settings from "./settings";

const id = "car-charger";
const tariff = { energyType: "ELECTRICITY", supplier: "A" };

it("opens the tariff that the home has, and otherwise asks for one, once that is known", async () => {
  // Only the charger is taken from the simulated home.
  const nodes = new SimulatedHome().graph.all("elm-road").filter((node) => node.id === id);
  const store = await openTestHome(nodes);
  // The rows come from the table of settings, which has to be loaded before the page is drawn.
  registerSettings([async () => settings]);
  await loadSettings();
  const push = vi.spyOn(corvelNavigate, "push").mockResolvedValue();
  renderOnScreen(store, <EVChargerSettings deviceId={id} />);
  // Looks the button up at each press, as the page may have been redrawn since.
  const press = () => fireEvent.click(screen.getByRole("button", { name: "Electricity tariff" }));

  press();
  expect(push).not.toHaveBeenCalled();
  // After a failure the press raises one alert and still opens no page.
  act(() => void store.dispatch(tariffs.getTariffsError()));
  press();
  expect(push).not.toHaveBeenCalled();
  expect(getAlertItems(store.getState())).toHaveLength(1);
  // An empty answer is an answer: the home has no tariff, so the page that asks for one opens.
  act(() => void store.dispatch(tariffs.getTariffsResponse([])));
  press();
  expect(push).toHaveBeenLastCalledWith(screenIds.evmcTariffConfig, { id });
  act(() => void store.dispatch(tariffs.getTariffsResponse([tariff])));
  press();
  // Built the same way as in the page, from the screen's id and the item.
  const componentId = `${screenIds.secondarySettings}EV_TARIFF`;
  const page = { componentId, id, item: "EV_TARIFF", tariff };
  expect(push).toHaveBeenLastCalledWith(screenIds.secondarySettings, page);
});
