import chunk from "lodash/chunk";
import { expect, it } from "vitest";
import { findFaults } from "./accessibility-faults";
import { findControl, home, openPhones, signIn } from "./phone";

const phone = openPhones();

type Name = string | RegExp;

const ROLES = ["button", "link", "tab", "switch", "option", "radio"] as const;

const MENU = /^Menu/;
const ZONE = /Downstairs$/;
const WEEK = [ZONE, /^Schedule tab/];
const SETTINGS = [ZONE, "Settings"];

/**
 * What is pressed one after the other from the dashboard on, or opened as a link, which begins with a slash. The last
 * text tells that the last page is there.
 */
const ways: (readonly Name[])[] = [
  ["Add", "Add to dashboard"],
  [MENU, "My home", "Rename home", "Enter your new home name"],
  [MENU, "Account", "Account security"],
  [MENU, "App settings", "Text size", "Display example:"],
  [MENU, "Groups", "Create a group", "New group"],
  [MENU, "Actions", "Add an action", "Plug", "Plugs off", "Personalise"],
  [MENU, "Help", "Connection to the hub"],
  [MENU, "Help", "FAQs", "Heating"],
  [MENU, "Help", "Service status", "Operational"],
  [MENU, "Works with", /^IFTTT/, "Learn more"],
  [MENU, "Actions", "Fresh air", "Schedule", "Schedule options"],
  [...WEEK, /, 06:30 to/, /^End time/, "Hours"],
  [...WEEK, "Schedule options", "Reset this day"],
  [ZONE, "Heating history", /^Upstairs tab/, "Week", "Avg per day"],
  [...SETTINGS, "Holiday mode", /^Temperature while away/, "Set Holiday mode"],
  [...SETTINGS, "Device information", "Thermostat"],
  [...SETTINGS, "Rename device", "Rename"],
  [...SETTINGS, "Ready By", "Ready By"],
  [...SETTINGS, "Heat On Demand", "Heat On Demand"],
  [...SETTINGS, "Schedule Assist", "Schedule Assist"],
  ["/account-details", "My details"],
  ["/account-security", "Two Factor Authentication"],
  ["/account-verify-number", "Enter new mobile number:"],
  ["/trusted-devices", "No trusted devices"],
  ["/change-password", "Old password"],
  ["/pin-lock-settings", "Choose a PIN"],
  ["/beta-labs", "Latest beta features"],
  ["/voice-assistants", "Set up Amazon Alexa"],
  ["/video-tutorials", "How to get started"],
  ["/channel-status", "Nodes"],
  ["/about", "About the app"],
  ["/devices", "Corvel Devices"],
  ["/install", "Choose from an option below"],
  ["/security-settings", "Mode settings", /^Sleep/, /^When/, /^Garden/, "Trigger the alarm"],
  ["/security-people", /^Rosa/, /^Timed Access/, /^Set days/, "Monday"],
  ["/security-people", "Invite", "Next", "Name"],
  ["/security-my-keypad-pin-settings", "Change", "Next"],
  ["/security-mode-settings", /^Sleep/, /^Then/, "Done", "Who is notified"],
  ["/security-mode-settings", /^Away/, /^Two-step trigger/, /Avoid false alarms/],
  ["/security-notification-settings", "Tell of mode changes"],
  ["/security-grace-period-settings", "Got it", /^Time to leave/, "1 minute"],
  ["/security-keypad-sos-settings", /^Then/, "Cameras as sirens"],
  [MENU, "Manage devices", /^Kitchen window\./, /^Keepward/, "Kitchen"],
  [MENU, "Manage devices", /^Leak sensor\./, "Notifications", "Email"],
  [MENU, "Manage devices", /^Garden/, /^Device information/, "Update"],
  [MENU, "Manage devices", /^Garden/, "Video", "Quality"],
  [MENU, "Manage devices", /^Garden/, "Fitting guide", /^Drilling/, "Mark the holes"],
  [MENU, "Manage devices", /^Garden/, "Fitting guide", /^Test live stream/, "Next", "Where to place"],
  [MENU, "Manage devices", /^Garden/, "Motion and sound detection", "Create Zones"],
  [MENU, "Manage devices", /^Garden/, "Lights, sounds and time", /^Time zone/, "Edit time zone"],
  [MENU, "Manage devices", /^Garden/, "Notifications", "Schedule alerts", "Notifications schedule"],
  [MENU, "Manage devices", /^Car charger\./, "Charger", "Firmware version"],
  [
    MENU,
    "Manage devices",
    /^Car charger\./,
    "Charging schedule",
    "Between two times",
    /^Start time/,
    "Hours",
  ],
  [MENU, "Manage devices", /^Car charger\./, "My vehicle", "Efficiency"],
  [MENU, "Manage devices", /^Car charger\./, "Notifications", "Charging reminders"],
  [
    "/evmc-tariff-config",
    "Add tariff",
    "Beacon Power",
    "Next",
    "Peak and off-peak",
    "What is your peak price?",
  ],
  ["/install-ev-charger", /^Get started/, "Accept and continue", "Charger ID"],
  ["/heating-cost-tracker", "Coldest day"],
  ["/heating-cost-tracker-year-summary", "Overspend"],
  ["/heating-cost-tracker-best-next-action", "Schedule Assist (Beta)"],
  ["/heating-saving-tips", "Were these tips helpful?"],
  ["/hct-carbon-savings", "Community", "How we calculate these savings"],
  ["/heating-cost-tracker-settings", "Savings target", "Update monthly budgets"],
  ["/heating-onboarding", /^Spendmark/, "See my monthly budgets", "Your monthly budgets"],
  ["/heating-onboarding", /^Warmtrace/, "Next", "Notification preferences"],
  [MENU, "Manage devices", /^Lamp\./, "Remove device", "Remove from account"],
  ["/install", /^Install Corvel Devices/, "Other devices", "Start search", "Window or door sensor"],
  ["/install", "Another heating zone", "Get started", "Start search", "Looking for devices"],
  ["/install", /^Corvel Active Heating/, "Replace a thermostat", "Start search", "Upstairs"],
  [
    "/install",
    /^Install Corvel Keepward/,
    "Yes",
    "Continue",
    "Continue",
    "No, I'm installing it myself",
    "Get started",
    /^Plug/,
    "Get started",
    "Next",
    "No light",
    "Is the wall switch turned on from the mains?",
  ],
  ["/install-trv", "Start", "Next", "Next", "Next", "The pin doesn't move", "How to free a stuck pin"],
  ["/install-trv", "Start", "Next", "Next", "Next", "Next", /^Screw thread/, "Yes, it does", "M30 adaptor"],
  [
    "/install-trv-intro",
    "Get started",
    "Let's begin",
    "Skip, ready to pair",
    "Start pairing",
    "Help",
    "Restart hub",
  ],
  ["/qv-account-link", "Link account with Kelvane Energy", "Forgot password?"],
  [MENU, "Manage devices", /^Energy display\./, "Electricity budget", "What should I enter?"],
  [MENU, "Manage devices", /^Energy display\./, "Tariff", "Unit price"],
];

/** The first of them change the dashboard, on which the others find their way. */
const waysFromList: typeof ways = [
  ["Edit", "Done", "Edit"],
  ["Show as list", "Edit list", "By type"],
  [/^Energy display/, "Year", /£.*kW$/, "Electricity usage bands"],
  [/^Car charger/, "EV charger history", /^Summary tab/, "Total on peak"],
  [/^Garden/, "Go live"],
  [/^Garden/, /^Schedule tab/, "Monitoring schedule"],
  [/^Hot Water/, "Settings"],
  [/^Lamp/, "Settings"],
  [/^Upstairs lights/, "Colour"],
  ["/beta-labs", "New dashboard", "/", "Monitoring"],
  ["/security", "Home. Alarm off", "Away", "Set to Away"],
  ["/security", /^Timeline/, "Filter by"],
  [MENU, "Elm Road", "Harbour View", "Harbour View"],
  [/^Annexe boiler/, "Boiler status"],
  [/^Boiler/, "I'll do it later", /^Event log tab/, /^Issue Resolved/, "What we've noticed"],
  [/^Boiler/, "Week", "Split", /^Not seeing/, "Close"],
  [/^Boiler/, "Get started with HSG", /^What it does/, "Next", "It tells you at once"],
  [MENU, "Manage devices", /^Hub\./, "Move to a new hub", "Start", "Done.", "Hub ID"],
];

/** So many that a slow machine gets through them, too. */
const WAYS_A_TEST = 15;
const groups = [...chunk(ways, WAYS_A_TEST), waysFromList].map((some, place) => ({ part: place + 1, some }));

it.each(groups)(
  "finds nothing that keeps people from using a page, part $part",
  async ({ some }) => {
    const { page } = phone;
    const faults: Record<string, string[]> = {};
    const checked = new Set<string>();
    /** Names a page by the way to it, and checks it once. */
    const check = async (...way: readonly Name[]) => {
      const name = way.join(", ");
      if (checked.has(name)) return;
      checked.add(name);
      const found = await findFaults(page);
      if (found.length > 0) faults[name] = found;
    };
    const follow = async (way: readonly Name[]) => {
      const sign = way.at(-1) ?? "";
      const steps = way.slice(0, -1);
      for (const [place, step] of steps.entries()) {
        if (typeof step === "string" && step.startsWith("/")) {
          await home.openLink(step.slice(1));
          continue;
        }
        const control = findControl(page, step, ROLES).first();
        await control.waitFor();
        await check(...steps.slice(0, place));
        await control.click();
      }
      await page.getByText(sign).or(page.getByLabel(sign)).filter({ visible: true }).first().waitFor();
      await check(...steps);
    };
    // A page is judged once it rests. Halos and other pulses would keep it for seconds.
    await page.emulateMedia({ reducedMotion: "reduce" });
    await page.getByLabel("Username").waitFor();
    await check("sign-in");
    await home.putOut({ kind: "thermostat", homeId: "elm-road" }, { kind: "contactSensor" });
    await signIn(page);
    for (const way of some) {
      await findControl(page, MENU).first().waitFor();
      await follow(way).catch((error) => {
        faults[`the way ${way.join(", ")}`] = [String(error)];
      });
      // Back to the dashboard, without what may lie over it.
      await page.keyboard.press("Escape");
      await home.openLink("");
    }
    expect(faults).toEqual({});
  },
  180_000,
);
