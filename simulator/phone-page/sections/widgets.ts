/*
 * Draws the widgets placed on an Android home screen, and offers buttons that place more. One
 * state holds everything: follow passes it on, the kind of each placed widget picks the function
 * that draws its content, and the buttons send wishes that come back as a new state. What is under
 * way stands in waiting, keyed by widget id for a refresh, by action id for a quick action and by
 * the word alarm for the alarm. Only the presence of a key counts, not its value, and it disables
 * the matching button.
 */
import type { Section } from "./section";

/**
 * A heating widget has two stages. Without a zone it works from config and ends in a choice of
 * zones; with one it works from its own response. The checks run from loading through login to
 * availability, so that later ones can rely on fields such as config.zones. In the line on
 * heating, empty parts are dropped: status heating with target 21 gives "Heating, set to 21", and
 * without a target just "Heating". For the alarm, alarmSince goes before mode, so a sounding alarm
 * offers only the button to stop it and turns the widget red. A kind other than information or
 * actions is drawn as an alarm.
 */
export const widgets: Section = {
  service: "widgets",
  title: "Home screen",
  system: "android",
  markup: `
<div class="screen"></div>
<p>Add a widget:</p>
<div class="row">
<button data-place="information">Heating</button>
<button data-place="actions">Quick actions</button>
<button data-place="security">Alarm</button>
</div>`,
  style: `
.screen { display: grid; gap: 12px; margin-bottom: 16px; }
article { border-radius: 18px; padding: 14px 16px; background: #33495b; color: #fff; }
header { display: flex; justify-content: space-between; align-items: center; gap: 8px; padding: 0; margin: 0 0 8px; }
h3 { margin: 0; }
.row { display: flex; flex-wrap: wrap; gap: 8px; align-items: center; }
article button { background: #ffffff26; }
article button[aria-pressed="true"] { background: #fff; color: #26323d; }
article .remove { padding: 4px 10px; font-size: 14px; }
.inside { font-size: 34px; line-height: 1.1; }
.alarm { background: #b3261e; }
`,
  script: `
const SIGN_IN = "Sign in to the Corvel app to use this widget.";
const NAMES = { information: "Heating", actions: "Quick actions", security: "Alarm" };
const FLAMES = { heating: "Heating", reached: "Warm enough", off: "Not heating" };
const OUTCOMES = { Success: "Done", Failed: "Failed" };
const text = (textContent) => make("p", { textContent });
const button = (textContent, wish, fields = {}) => make("button", { textContent, onclick: () => act(wish), ...fields });
const row = (...children) => make("div", { className: "row" }, ...children);

const drawZone = ({ id, zone, response }, { config, waiting }) => {
  if (!zone) {
    if (!config) return [text("One moment")];
    if (!config.isLoggedIn) return [text(SIGN_IN)];
    if (!config.areWidgetsSupported) return [text("This widget isn't available in your country.")];
    if (config.zones.length === 0) return [text("This home has no heating.")];
    return [text("Which zone?"), row(...config.zones.map((zone) => button(zone.name, { zone: { id, ...zone } })))];
  }
  if (!response) return [text("One moment")];
  if (!response.isLoggedIn) return [text(SIGN_IN)];
  const refresh = button(id in waiting ? "Refreshing" : "Refresh", { refresh: id }, { disabled: id in waiting });
  if (!response.isRequestedPmzAvailable) return [text("This home doesn't have the zone."), refresh];
  const { insideTempDisplayValue: inside, targetTempDisplayValue: target, targetReachedStatus, isHolidayMode } = response;
  return [
    make("p", { className: "inside", textContent: inside || "–" }),
    text([isHolidayMode ? "Holiday mode" : FLAMES[targetReachedStatus], target && "set to " + target].filter(Boolean).join(", ")),
    refresh,
  ];
};

const drawActions = ({ actions, outcomes, waiting }) => {
  if (actions === "signed out") return [text(SIGN_IN)];
  if (actions.length === 0) return [text("Your quick actions will show here.")];
  return actions.map(({ id, name }) => make("p", {}, button(name, { press: id }, { disabled: id in waiting }),
    make("span", { role: "status", textContent: " " + (id in waiting ? "Running" : OUTCOMES[outcomes[id]] ?? "") })));
};

const drawAlarm = ({ alarm, waiting }) => {
  if (!alarm) return [text("One moment")];
  if (alarm === "signed out") return [text(SIGN_IN)];
  const isWaiting = "alarm" in waiting;
  if (!alarm.mode && !alarm.alarmSince) return [text("This home has no alarm.")];
  if (alarm.alarmSince) return [
    text("The alarm has been going off since " + new Date(alarm.alarmSince).toLocaleTimeString([], { timeStyle: "short" }) + "."),
    button(isWaiting ? "Stopping" : "Stop the alarm", { stopAlarm: true }, { disabled: isWaiting }),
  ];
  return [row(...Object.entries({ home: "Home", away: "Away", asleep: "Sleep" }).map(([mode, name]) =>
    button(name, { mode }, { ariaPressed: String(mode === alarm.mode), disabled: isWaiting })))];
};

follow((phone) => draw(root.querySelector(".screen"), ...phone.placed.map((widget) => {
  const { id, kind, zone } = widget;
  const name = zone?.name ?? NAMES[kind];
  const content = kind === "information" ? drawZone(widget, phone) : kind === "actions" ? drawActions(phone) : drawAlarm(phone);
  const remove = button("Remove", { remove: id }, { className: "remove", ariaLabel: "Remove " + name });
  const isAlarming = kind === "security" && phone.alarm?.alarmSince;
  return make("article", { ariaLabel: name, className: isAlarming ? "alarm" : "" }, make("header", {}, make("h3", { textContent: name }), remove), ...content);
})));
for (const control of root.querySelectorAll("[data-place]")) control.onclick = () => act({ place: control.dataset.place });
`,
};
