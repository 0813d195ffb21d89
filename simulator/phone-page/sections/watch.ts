/*
 * Draws a watch face below switches for having the app installed and the watch in reach. Each
 * change of state goes through the same checks in order: no app, nothing received, no products,
 * and only then the full list. The later steps rely on this order, since they read fields of shown
 * that the earlier ones have found.
 */
import type { Section } from "./section";

/**
 * A product that is offline says so whatever else it holds. Otherwise a type containing heating or
 * hotwater reads Boost when on and stays blank when off, while other types read On or Off. Out of
 * reach, all buttons on the face are disabled, Refresh included; in reach, only products that are
 * offline are. Products and quick actions send the same press wish, so the id alone has to tell
 * them apart.
 */
export const watch: Section = {
  service: "watch",
  title: "Watch",
  system: "ios",
  markup: `<div class="face"></div>
<p><label><input type="checkbox" id="watch-installed"> The app is on the watch</label></p>
<p><label><input type="checkbox" id="watch-reach"> The watch is in reach</label></p>
<button id="watch-fetch">Let the phone fetch in the background</button>`,
  style: `
.face { display: grid; gap: 6px; align-content: start; width: 232px; height: 284px; overflow: auto; margin: 0 auto 16px; padding: 28px 10px; border: 8px solid #15191d; border-radius: 48px; background: #000; color: #fff; }
.face p { margin: auto; padding: 0 8px; text-align: center; }
.face button { display: flex; flex-wrap: wrap; column-gap: 8px; justify-content: space-between; border-radius: 14px; padding: 8px 12px; text-align: left; background: #23292f; }
.face button[aria-pressed="true"] { background: #2f6d4f; }
.face h3 { margin: 4px 8px 0; font-size: 14px; color: #f2a93b; }
`,
  script: `
const face = root.querySelector(".face");
const installed = byId("watch-installed");
const reach = byId("watch-reach");
const fetching = byId("watch-fetch");
installed.onchange = () => act({ install: installed.checked });
reach.onchange = () => act({ reach: reach.checked });
fetching.onclick = () => act({ fetch: true });
const say = (textContent) => make("p", { textContent });
const stateOf = ({ type, isOn, isOnline }) =>
  !isOnline ? "Offline" : /heating|hotwater/.test(type) ? (isOn ? "Boost" : "") : isOn ? "On" : "Off";
const button = (id, name, state, fields) => make("button", { id: "watch-" + id, onclick: () => act({ press: id }), ...fields },
  make("span", { textContent: name }), make("span", { textContent: state }));
follow(({ isInstalled, isReachable, fetchMinutes, shown }) => {
  installed.checked = isInstalled;
  reach.checked = isReachable;
  fetching.disabled = !fetchMinutes;
  if (!isInstalled) return draw(face, say("The app isn't on this watch."));
  const disabled = !isReachable;
  const refresh = make("button", { id: "watch-refresh", textContent: "Refresh", disabled, onclick: () => act({ refresh: true }) });
  if (!shown) return draw(face, say("Nothing has come from the phone yet."), refresh);
  if (!shown.products) return draw(face, say("Log in on your phone."), refresh);
  draw(face,
    ...shown.products.map((product) => button(product.id, product.name, stateOf(product),
      { ariaPressed: String(product.isOn), disabled: disabled || !product.isOnline })),
    ...(shown.quickActions.length ? [make("h3", { textContent: "Quick actions" })] : []),
    ...shown.quickActions.map(({ id, name }) => button(id, name, "", { disabled })),
    refresh);
});
`,
};
