/*
 * Checks the menu against a simulated home: which rows appear and which count as linked, then
 * where a press on a row leads. Each case states only how it departs from a fully equipped home on
 * an iPhone. From that, open prepares phone, home and store before it renders the page, and the
 * spy on navigation records the target.
 */
import { fireEvent, render, screen } from "@testing-library/react";
import { Provider } from "react-redux";
import { beforeEach, expect, it, type MockInstance, vi } from "vitest";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { phoneProfile } from "@/phone/profile";
import { loadConfig } from "@/state/config/actions";
import { receiveFeatureFlags } from "@/state/feature-flags/actions";
import { openTestHome } from "@/state/nodes/test-store";
import { toReport } from "../../../simulator/attributes";
import { SimulatedHome } from "../../../simulator/simulated-home";
import { WorksWith } from "./works-with";

vi.mock("@/phone/line", async () => (await import("@/phone/test-line")).testLine);

let push: MockInstance<typeof corvelNavigate.push>;
beforeEach(() => {
  push = vi.spyOn(corvelNavigate, "push").mockResolvedValue();
});

interface Facts {
  system?: "ios" | "android";
  /** These of the home's things, and those that hang on them, aren't there. */
  without?: readonly string[];
  /**
   * Attribute values that the hub reports, by their full name.
   */
  values?: Record<string, unknown>;
  /**
   * Sets the feature flag for Mixergy. The tank itself is left out through "without".
   */
  hasTankLink?: boolean;
  /** Of the user's country. */
  features?: { homekitEnabled?: boolean };
}

/**
 * The phone profile, the hub's values, the config and the flags are all in place before the
 * render, so the rows are judged by the facts of the case.
 */
async function open(facts: Facts) {
  const { system = "ios", without = [], values = {}, hasTankLink = true } = facts;
  phoneProfile.set({ ...phoneProfile.get(), system, version: 17 });
  const home = new SimulatedHome();
  home.graph.report("elm-road-hub", toReport(values));
  const nodes = home.graph.all("elm-road");
  // Compares the start of the id, so "hue-bridge" would also take out an id such as
  // "hue-bridge-lamp".
  const store = await openTestHome(nodes.filter(({ id }) => !without.some((start) => id.startsWith(start))));
  // An empty features object is kept as it is and leaves the HomeKit setting absent. Leaving
  // features out altogether switches HomeKit on.
  store.dispatch(loadConfig({ config: { features: facts.features ?? { homekitEnabled: true } } }));
  store.dispatch(receiveFeatureFlags({ InstallMixergy: hasTankLink }));
  render(
    <Provider store={store}>
      <WorksWith />
    </Provider>,
  );
}

const rows = () =>
  screen.getAllByRole("button").flatMap((row) => {
    // The middle of the pattern is lazy, so it stops where the closing group can match. A greedy
    // one would swallow "Already linked" and the row would pass for unlinked. A label that starts
    // with "Philips Hue" and ends in that note gives "Philips Hue, linked".
    const [, name, isLinked] =
      /^(Amazon Alexa|Apple HomeKit|Google Assistant|Siri|Philips Hue|IFTTT|Mixergy)\b.*?(Already linked)?$/.exec(
        row.getAttribute("aria-label") ?? "",
      ) ?? [];
    // Buttons that don't belong to a service give an empty list, which flatMap drops.
    return name ? [isLinked ? `${name}, linked` : name] : [];
  });

const PAIRED = { "homekit_integration_v1.paired": true };
/**
 * With no bridge in the home, this empty list makes the Philips Hue row disappear. Without it the
 * row stays and offers the installation.
 */
const SYNTHETIC = { "corvel_hub_v1.supportedSyntheticDevices": [] };

// The second case keeps the hub paired on Android, to show that pairing alone doesn't bring the
// HomeKit row.
it.each<[facts: Facts, expected: string[]]>([
  [
    {},
    [
      "Amazon Alexa",
      "Apple HomeKit",
      "Google Assistant",
      "Siri",
      "Philips Hue, linked",
      "IFTTT",
      "Mixergy, linked",
    ],
  ],
  [
    { system: "android", without: ["hue-bridge", "hot-water-tank"], values: PAIRED },
    ["Amazon Alexa", "Google Assistant", "Philips Hue", "IFTTT", "Mixergy"],
  ],
  [
    { without: ["hue-bridge"], values: { ...PAIRED, ...SYNTHETIC }, hasTankLink: false },
    ["Amazon Alexa", "Apple HomeKit, linked", "Google Assistant", "Siri", "IFTTT"],
  ],
  [
    { features: {} },
    ["Amazon Alexa", "Google Assistant", "Siri", "Philips Hue, linked", "IFTTT", "Mixergy, linked"],
  ],
])("names what phone and home can work with: %j", async (facts, expected) => {
  await open(facts);
  await vi.waitFor(() => expect(rows()).toEqual(expected));
});

it.each<[row: RegExp, facts: Facts, screen: string, props?: object]>([
  [/^Apple HomeKit/, {}, screenIds.homekit],
  [/^Apple HomeKit/, { values: PAIRED }, screenIds.homekitUnlink],
  [/^Philips Hue/, { without: ["hue-bridge"] }, screenIds.installPhilipsHue],
  [/^Philips Hue/, {}, screenIds.settings, { id: "hue-bridge" }],
  [/^Mixergy/, { without: ["hot-water-tank"] }, screenIds.installMixergyPrivacyPolicy],
  [/^Mixergy/, {}, screenIds.mixergySettings, { deviceId: "hot-water-tank" }],
])("leads from %s with %j to %s", async (row, facts, id, props) => {
  await open(facts);
  fireEvent.click(await screen.findByRole("button", { name: row }));
  // Drops arguments that are undefined, so a push without props compares equal to the screen id
  // alone.
  expect(push.mock.calls[0]?.filter(Boolean)).toEqual(props ? [id, props] : [id]);
});
