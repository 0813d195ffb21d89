import { act, render, screen } from "@testing-library/react";
import type { ReactNode } from "react";
import { Provider } from "react-redux";
import { expect, it, vi } from "vitest";
import { screenIds } from "@/navigation/screen-ids";
import { trackAction } from "@/state/analytics/actions";
import { openWebSSO } from "@/state/application/actions";
import { loadConfig } from "@/state/config/actions";
import { getFaqMenuItem } from "@/state/help/faq-links";
import { serviceStatusSagas } from "@/state/help/workflows";
import { createTestStore } from "@/state/nodes/test-store";
import { startWatcherLists } from "@/state/workflow-runner";
import { FAQ, getFaqList } from "./faq";
import { ServiceStatus } from "./service-status";

const show = (store: ReturnType<typeof createTestStore>, page: ReactNode) =>
  render(<Provider store={store}>{page}</Provider>);
const link = (order: number) => ({ order, url: `https://help.example/${order}` });

it.each([
  ["an address", "https://help.example", { isExternal: true, path: "https://help.example" }],
  ["categories", { heating: link(1) }, { isExternal: false, path: screenIds.faq }],
  ["a number", 3, null],
  ["nothing", undefined, null],
])("makes of %s the menu's way to the questions", (_, tellaroFaqLinks, item) => {
  const store = createTestStore();
  store.dispatch(loadConfig({ config: { tellaroFaqLinks } }));
  expect(getFaqMenuItem(store.getState())).toEqual(item);
});

it("shows the categories that it knows in their order, and opens the page of one", () => {
  const links = { hubs: link(3), heating: link(1), toString: link(0), lights: link(3), fridges: link(2) };
  const store = createTestStore();
  store.dispatch(loadConfig({ config: { tellaroFaqLinks: links } }));
  show(store, <FAQ />);
  const cards = screen.getAllByRole("button").slice(1);
  expect(cards.map((card) => card.getAttribute("aria-label"))).toEqual(["Heating", "Hubs", "Lights"]);

  const dispatch = vi.fn();
  getFaqList(links, dispatch)[0]?.onPress();
  expect(dispatch.mock.calls).toEqual([
    [trackAction("help.FAQs.List", "tapHeating")],
    [openWebSSO("https://help.example/1")],
  ]);
});

it("shows the state of the service, and keeps it when a later read fails", async () => {
  const store = createTestStore();
  void store.runWorkflow(startWatcherLists, [serviceStatusSagas]);
  const summary = {
    status: { description: "Partial outage" },
    components: [{ name: "Heating", status: "operational" }, { status: "under maintenance" }],
  };
  store.platform.answer.mockImplementation(async () => Response.json(summary));
  const first = show(store, <ServiceStatus />);
  expect(screen.getByRole("status")).toBeTruthy();
  await screen.findByText("Partial outage");
  expect(screen.getByText("Operational")).toBeTruthy();
  expect(screen.getByText("Under maintenance")).toBeTruthy();
  first.unmount();

  store.platform.answer.mockImplementation(async () => Response.json({}, { status: 503 }));
  show(store, <ServiceStatus />);
  expect(screen.getByText("Partial outage")).toBeTruthy();
  await vi.waitFor(() => expect(store.getState().serviceStatus.isLoading).toBe(false));
  await act(async () => undefined);
  expect(screen.getByText("Operational")).toBeTruthy();
});

it("ends with an empty page when nothing could be read yet", async () => {
  const store = createTestStore();
  void store.runWorkflow(startWatcherLists, [serviceStatusSagas]);
  store.platform.answer.mockRejectedValue(new Error("No network"));
  show(store, <ServiceStatus />);
  await vi.waitFor(() => expect(screen.queryByRole("status")).toBeNull());
});
