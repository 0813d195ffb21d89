/*
 * Builds the page on which a person plays the world around the homes: puts things out, takes
 * devices offline and cures them, and changes the phones' connection, place and networks. Homes,
 * kinds, cures and connections are written into the page when it is made, while things, nodes and
 * networks are fetched by its script. Clicks go out through the ask helper, and the list of things
 * is drawn again from the answers and every two seconds. The buttons build what they send from the
 * list that was last shown.
 */
import { wirelessKinds } from "../bluetooth/wireless";
import type { Home } from "../first-state";
import { PAGE_SCRIPT } from "../page-script";
import { PHONE_CONNECTIONS } from "../phone-lines";
import { CURES } from "./absences";
import { type Kind, kinds } from "./kinds";

/**
 * Two programs meet in this text: what stands in placeholders runs here once, the rest runs in the
 * browser. The shared script must come first, as the rest calls its ask and byId. A change sends
 * the full list of radio things that should wait: putting one away means sending the others
 * without it, and adding one means sending the waiting ones too. Wireless things never count as
 * waiting, so they aren't sent again. The place buttons move the phones north of the first home,
 * at 111195 metres to a degree: 1000 metres add about 0.009 to the latitude.
 */
const scriptFor = (homes: readonly Home[]) => `${PAGE_SCRIPT}
let things = [];
const home = ${JSON.stringify(homes[0]?.location)};
const isWireless = ({ kind }) => ${JSON.stringify([...wirelessKinds, "leakSensor", "bridge"])}.includes(kind);
const isRadio = (thing) => thing.kind !== "hub" && thing.kind !== "charger" && !isWireless(thing);
const isWaiting = (thing) => isRadio(thing) && thing.isPairing;
const change = async (next) => show(await ask("things", next));
function show(list) {
  if (!list) return;
  things = list;
  byId("things").replaceChildren(...list.map((thing) => {
    const row = document.createElement("li");
    const names = [thing.name ?? thing.kind, thing.code, thing.model, thing.version].filter(Boolean).join(", ");
    const place = thing.joined ? "in " + thing.joined.homeId + (isWireless(thing) && thing.isPairing ? ", can be found" : "")
      : isWireless(thing) ? thing.isPairing ? "can be found" : "rests"
      : thing.isTaken ? "belongs to somebody else"
      : !isRadio(thing) ? (thing.isOffline ? "has no network" : "can be claimed")
      : (thing.isPairing ? "waits" : "rests") + (thing.homeId ? " at " + thing.homeId : "");
    row.append(names + ": " + place + " ");
    const button = (label, next) => {
      const element = document.createElement("button");
      element.textContent = label;
      element.onclick = next;
      row.append(element);
    };
    const others = things.filter((other) => isWaiting(other) && other !== thing);
    if (thing.kind === "leakSensor" && thing.joined)
      for (const [label, flow] of [["A tap runs", "HIGH"], ["It drips", "LOW"], ["No water", "NONE"]])
        button(label, () => ask("water", { id: thing.id, flow }));
    if (thing.kind === "bridge") row.append(Object.assign(new Image(120, 120),
      { src: "/things/bridges/" + thing.code, alt: "The QR code on its back" }));
    if (isWireless(thing)) button("Hold its button", async () => {
      await ask("cure", { id: thing.id, cure: "pairing" });
      read();
    });
    else if (isWaiting(thing)) button("Put away", () => change(others));
    else if (isRadio(thing) && !thing.joined) button("Make ready to pair", () => change([...others, thing]));
    else if (thing.kind === "hub" && !thing.joined && !thing.isTaken)
      button(thing.isOffline ? "Connect" : "Disconnect",
        () => change([...things.filter(isWaiting), { ...thing, isOffline: !thing.isOffline }]));
    return row;
  }));
}
for (const button of document.querySelectorAll("[data-kind]")) button.onclick = () => change([
  ...things.filter(isWaiting),
  { kind: button.dataset.kind, homeId: byId("home").value || undefined, model: byId("model").value || undefined,
    fails: button.dataset.kind === "zone" && byId("fails").checked },
]);
byId("hub").onclick = () => {
  const code = "NEW-" + String(Math.floor(Math.random() * 1000)).padStart(3, "0");
  change([...things.filter(isWaiting), { kind: "hub", code }]);
};
byId("charger").onclick = () => {
  const pin = String(Math.floor(Math.random() * 9000) + 1000);
  change([...things.filter(isWaiting), { kind: "charger", code: "EH" + pin + "00", pin }]);
};
const pick = (name) => byId(name).value || undefined;
byId("take-away").onclick = () => ask("offline", { id: pick("device"), cure: pick("cure") });
byId("do").onclick = async () => {
  const answer = await ask("cure", { id: pick("device"), cure: pick("cure") });
  byId("outcome").textContent = answer ? (answer.isOnline ? "It is online." : "It is still offline.") : "";
};
ask("nodes").then((nodes = []) => byId("device").replaceChildren(...nodes
  .filter(({ type }) => ["HUB", "BOILER_MODULE", "THERMOSTAT_UI", "TRV"].includes(type))
  .map(({ id, name, type }) => new Option(name + " (" + type.toLowerCase().replace("_", " ") + ", " + id + ")", id))));
for (const button of document.querySelectorAll("[data-connection]"))
  button.onclick = () => ask("phone", { connection: button.dataset.connection });
byId("join").onclick = () => ask("phone", { network: byId("phone-network").value });
for (const button of document.querySelectorAll("[data-metres]")) button.onclick = () => {
  const { latitude, longitude } = home;
  ask("phone", { position: { latitude: latitude + button.dataset.metres / 111195, longitude } });
};
for (const button of document.querySelectorAll("[data-adapter]")) button.onclick = () => {
  const [name, isOn] = button.dataset.adapter.split(" ");
  ask("phone", { [name]: isOn === "on" });
};
const showNetworks = (networks = []) => byId("networks").replaceChildren(...networks.map((network) => {
  const row = document.createElement("li");
  const remove = document.createElement("button");
  remove.textContent = "Take away";
  remove.onclick = async () => showNetworks(await ask("networks", networks.filter((other) => other !== network)));
  const { ssid, password, level } = network;
  row.append(ssid + ": " + (password ? "password " + password : "open") + ", level " + level + " ", remove);
  return row;
}));
byId("put-up").onclick = async () => showNetworks(await ask("networks", [...await ask("networks"),
  { ssid: byId("ssid").value, password: byId("password").value || undefined, level: Number(byId("level").value) }]));
ask("networks").then(showNetworks);
const read = async () => show(await ask("things"));
read();
setInterval(read, 2000);
`;

/**
 * Makes one button for each entry, with the key in a data attribute and the value as its label.
 * The script finds the buttons by that attribute, so a name given here must match a selector
 * there: metres becomes data-metres and is read as dataset.metres. Keys that are whole numbers
 * come out in ascending order, however they were written. An adapter's key holds two words, which
 * the script splits at the space: "bluetooth off" sends bluetooth as false. Keys and labels go
 * into the markup as they are, so they must hold no quotes or angle brackets.
 */
const buttons = (name: string, labels: Record<string, string>) =>
  Object.entries(labels)
    .map(([value, label]) => `<button data-${name}="${value}">${label}</button>`)
    .join("\n");

/** Where a person puts things near the homes, and sees where they have gone. */
export const thingsPage = (homes: readonly Home[]) => `<!doctype html>
<html lang="en"><meta name="viewport" content="width=device-width"><title>Things</title>
<style>body { font: 16px/1.5 sans-serif; margin: 24px; max-width: 720px } button { margin: 2px }</style>
<h1>Things near the homes</h1>
<p>They join a hub that searches, some seconds later.</p>
<ul id="things"></ul>
<p id="failure" role="alert"></p>
<h2>Put something out</h2>
<p><label>At <select id="home"><option value="">the first hub that searches</option>
${homes.map(({ id, name }) => `<option value="${id}">${name}</option>`).join("\n")}</select></label>
<label>Model <input id="model" size="8" placeholder="as usual"></label>
<label><input id="fails" type="checkbox"> a zone can't be set up</label></p>
<p>${buttons("kind", Object.fromEntries(Object.entries(kinds).map(([kind, { name }]: [string, Kind]) => [kind, name])))}
<button id="hub">Hub</button>
<button id="charger">Car charger</button></p>
<p>Phones find these by Bluetooth: ${buttons("kind", { camera: "Indoor camera", outdoorCamera: "Outdoor camera", audioHub: "Audio hub" })}</p>
<p>These open a Wi-Fi network of their own: ${buttons("kind", { leakSensor: "Leak sensor", bridge: "Smart meter bridge" })}</p>
<h2>Devices that go offline</h2>
<p><label>Device <select id="device"></select></label>
<label>Cure <select id="cure"><option value="">none</option>
${CURES.map((cure) => `<option>${cure}</option>`).join("\n")}</select></label>
<button id="take-away">Goes offline until it gets this</button>
<button id="do">Do this at the device</button> <span id="outcome" role="status"></span></p>
<h2>All phones' connection</h2>
<p>${buttons("connection", Object.fromEntries(PHONE_CONNECTIONS.map((name) => [name, name])))}</p>
<p><label>Wi-Fi network <input id="phone-network" size="16"></label> <button id="join">Join</button></p>
<h2>All phones' place</h2>
<p>${buttons("metres", { 0: "At home", 1000: "1 km away", 10000: "10 km away" })}</p>
<h2>All phones' Bluetooth</h2>
<p>${buttons("adapter", {
  "bluetooth on": "Bluetooth on",
  "bluetooth off": "Bluetooth off",
  "locationServices on": "Location services on",
  "locationServices off": "Location services off",
})}</p>
<h2>Wi-Fi around the homes</h2>
<ul id="networks"></ul>
<p><label>Name <input id="ssid" size="16"></label> <label>Password <input id="password" size="16"></label>
<label>Level <input id="level" type="number" min="0" max="100" value="70"></label>
<button id="put-up">Put up</button></p>
<script>${scriptFor(homes)}</script></html>`;
