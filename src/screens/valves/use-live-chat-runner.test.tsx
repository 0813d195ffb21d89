import { act, fireEvent, renderHook, screen, within } from "@testing-library/react";
import type { ReactNode } from "react";
import { Provider } from "react-redux";
import { beforeEach, expect, it, vi } from "vitest";
import { moveClock } from "@/phone/clock";
import { RNSalesforceChat } from "@/phone/live-chat";
import * as links from "@/phone/open-link";
import { loadConfig } from "@/state/config/actions";
import { type ConfigTree, mergeConfig } from "@/state/config/merge-config";
import { createTestStore } from "@/state/nodes/test-store";
import { useLiveChatRunner } from "./use-live-chat-runner";

const TUESDAY_NOON = "2024-07-02T11:00:00Z";
const SUNDAY = "2024-07-07T11:00:00Z";
const officeHours = { message: "9 to 5", weekdays: { start: "09:00", end: "17:00" } };
const community = { communityEnabled: true, communityUrl: "https://community.example/" };
const article = { communityUrl: "article/cold-radiators" };

let onUnavailable: () => void;
beforeEach(() => {
  moveClock(Date.parse(TUESDAY_NOON));
  vi.spyOn(links, "openLink").mockReturnValue(true);
  vi.spyOn(RNSalesforceChat, "launch").mockImplementation((callback) => {
    onUnavailable = callback;
  });
});

function openRunner(help: ConfigTree) {
  const store = createTestStore();
  store.dispatch(loadConfig({ config: mergeConfig([{ help }]) }));
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
  return renderHook(useLiveChatRunner, { wrapper }).result.current[0];
}
const dialog = () => screen.findByRole("alertdialog");
async function answer(name: string) {
  fireEvent.click(within(await dialog()).getByRole("button", { name }));
  await act(async () => undefined);
}
const buttons = async () =>
  within(await dialog())
    .getAllByRole("button")
    .map(({ textContent }) => textContent);

it("asks before it hands the case on, and doesn't try again once nobody was free", async () => {
  const configLaunch = vi.spyOn(RNSalesforceChat, "configLaunch");
  const run = openRunner({ officeHours });
  run({ type: "trv", botMessage: "Hello" });
  await answer("Cancel");
  expect(RNSalesforceChat.launch).not.toHaveBeenCalled();

  run({ type: "trv", botMessage: "Hello" });
  await answer("Launch");
  expect(configLaunch.mock.lastCall?.[0]).toMatchObject({ product: "Heating", botMessage: "Hello" });
  onUnavailable();
  expect((await dialog()).textContent).toMatch(/all of our chat agents are busy/);
  await answer("Cancel");
  run({});
  expect((await dialog()).textContent).toMatch(/Out of hours.*9 to 5/);
  await answer("Dismiss");
  expect(RNSalesforceChat.launch).toHaveBeenCalledOnce();
});

it("always counts as open without office hours", async () => {
  moveClock(Date.parse(SUNDAY));
  openRunner({})({});
  expect(await buttons()).toEqual(["Cancel", "Launch"]);
  await answer("Cancel");
});

it.each([
  ["no page", {}, community, ["Dismiss"]],
  ["a page of a community that is closed", article, { ...community, communityEnabled: false }, ["Dismiss"]],
  ["a page of the community", article, community, ["Cancel", "Community"]],
])("offers %s out of hours", async (_, options, help, expected) => {
  moveClock(Date.parse(SUNDAY));
  openRunner({ officeHours, ...help })({}, options);
  expect(await buttons()).toEqual(expected);
  await answer(expected.at(-1) ?? "");
  const opened = expected.includes("Community") ? [["https://community.example/article/cold-radiators"]] : [];
  expect(vi.mocked(links.openLink).mock.calls).toEqual(opened);
});
