import type { Section } from "./section";

/** The phone's Home app, and what lies over the app while a hub is added to it. */
export const homeApp: Section = {
  service: "homekit",
  title: "Home",
  system: "ios",
  markup: `<div class="set-up"></div><div class="homes"></div>
<form class="new"><input aria-label="Name of another home" placeholder="Another home" required> <button>Add home</button></form><br>
<p><label><input type="checkbox" class="icloud"> iCloud</label>
<label><input type="checkbox" class="permission"> Corvel may use HomeKit</label></p>`,
  style: `
.set-up:not(:empty) { background: #fff; border-radius: 16px; padding: 16px; margin-bottom: 16px; box-shadow: 0 4px 24px #26323d33; }
.homes { display: grid; gap: 16px; margin-bottom: 16px; }
.devices { display: grid; grid-template-columns: repeat(2, minmax(0, 1fr)); gap: 8px; margin: 8px 0; }
.devices button { text-align: left; border-radius: 14px; background: #dfe6eb; color: inherit; overflow-wrap: anywhere; }
.devices [aria-pressed=true] { background: #fff; box-shadow: 0 0 0 2px #f2a93b; }
.devices small { display: block; }
label { display: block; }
`,
  script: `
const find = (name) => root.querySelector("." + name);
const nameOf = (homes, id) => homes.find((home) => home.id === id)?.name;
const states = { light: ["Off", "On"], plug: ["Off", "On"], heating: ["Off", "Heating is on"] };
const device = ({ id, name, kind, isOn, isOnline }) => make(
  "button",
  { ariaPressed: String(isOn), disabled: !isOnline, onclick: () => act({ toggle: id }) },
  name, make("small", { textContent: isOnline ? states[kind][Number(isOn)] : "No response" }),
);
const hub = ({ id, name, isThere, devices }) => [
  make("p", { textContent: name + (isThere ? "" : ": no response") }),
  make("div", { className: "devices" }, ...devices.map(device)),
  make("button", { textContent: "Remove " + name, onclick: () => act({ removeHub: id }) }),
];
const home = ({ id, name }, hubs) => {
  const own = hubs.filter((other) => other.homeId === id);
  return make("div", {}, make("h3", { textContent: name }),
    ...(own.length > 0 ? own.flatMap(hub) : [make("p", { textContent: "No accessories" })]));
};
let asked = "";
const showSetUp = (setUp, homes) => {
  const text = JSON.stringify(setUp ?? "");
  if (text === asked) return;
  asked = text;
  if (!setUp) return find("set-up").replaceChildren();
  const code = make("input", { ariaLabel: "Code of the hub", placeholder: "123-45-678", required: true });
  const form = make("form", { onsubmit: (event) => {
    event.preventDefault();
    act({ add: { code: code.value } });
  } },
    make("h3", { textContent: "Add the hub to “" + nameOf(homes, setUp.homeId) + "”?" }),
    ...(setUp.needsCode ? [make("p", {}, code)] : []),
    make("button", { textContent: "Add to Home" }), " ",
    make("button", { type: "button", textContent: "Cancel", onclick: () => act({ cancel: true }) }));
  find("set-up").replaceChildren(form);
};
follow(({ homes, hubs, hasICloud, permission, setUp }) => {
  showSetUp(setUp, homes);
  draw(find("homes"), ...homes.map((one) => home(one, hubs)));
  find("icloud").checked = hasICloud;
  find("permission").checked = permission === "granted";
});
find("icloud").onchange = ({ target }) => act({ hasICloud: target.checked });
find("permission").onchange = ({ target }) => act({ permission: target.checked ? "granted" : "blocked" });
find("new").onsubmit = (event) => {
  event.preventDefault();
  const [name] = event.target.elements;
  act({ addHome: name.value });
  name.value = "";
};
`,
};
