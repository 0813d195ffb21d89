/*
 * Holds the page of the support desk as one string, with style and script inline, so a single
 * answer delivers it whole. The script asks for the state of the desk at once and then every
 * second. The person's own actions are answered with the same state, so one function draws the
 * page in either case.
 */
import { PAGE_SCRIPT } from "../page-script";

/**
 * An unchanged state is not drawn again. When it has changed, the chats are built anew, so
 * half-typed answers and the focus are saved by chat id first and put back after. A sent answer is
 * cleared from its input before the request, or the redraw would restore it. Texts are set as
 * `textContent` and thus shown as typed, not read as markup. As this is a template literal,
 * backticks, backslashes and `${` within the script need escaping.
 */
const SCRIPT = `${PAGE_SCRIPT}
const askDesk = async (path, body) => {
  const desk = await ask("desk" + path, body);
  if (desk) show(desk);
};
const make = (name, text = "", fields = {}) => Object.assign(document.createElement(name), { textContent: text }, fields);
const list = (record) => {
  const all = make("dl");
  for (const [name, value] of Object.entries(record ?? {})) {
    if (value !== "") all.append(make("dt", name), make("dd", String(value)));
  }
  return all;
};
let shown = "";
function show(desk) {
  const text = JSON.stringify(desk);
  if (text === shown) return;
  shown = text;
  byId("agents").value = desk.agents;
  const typed = Object.fromEntries([...document.querySelectorAll("[data-chat]")].map((input) => [input.dataset.chat, input.value]));
  const focused = document.activeElement.dataset.chat;
  byId("chats").replaceChildren(...desk.chats.toReversed().map((chat) => {
    const part = make("section");
    part.append(make("h2", chat.contact.name + (chat.isOpen ? "" : " (ended)")), list(chat.contact), list(chat.form));
    const talk = make("ol");
    for (const { isOfAgent, text } of chat.messages) talk.append(make("li", (isOfAgent ? "You: " : "Customer: ") + text));
    part.append(talk);
    if (!chat.isOpen) return part;
    const input = make("input", "", { ariaLabel: "Answer", value: typed[chat.id] ?? "" });
    input.dataset.chat = chat.id;
    const form = make("form");
    form.append(input, make("button", "Answer"), make("button", "End", { type: "button", onclick: () => askDesk("/" + chat.id, { isEnded: true }) }));
    form.onsubmit = (event) => {
      event.preventDefault();
      const { value } = input;
      input.value = "";
      askDesk("/" + chat.id, { text: value });
    };
    part.append(form);
    return part;
  }));
  document.querySelector('[data-chat="' + focused + '"]')?.focus();
  byId("cases").replaceChildren(...desk.cases.toReversed().map(list));
}
byId("agents").onchange = () => askDesk("", { agents: Number(byId("agents").value) });
askDesk("");
setInterval(() => askDesk(""), 1000);
`;

/** Where a person answers the customers' chats, and reads what callers have tried. */
export const deskPage = `<!doctype html>
<html lang="en"><meta name="viewport" content="width=device-width"><title>Support desk</title>
<style>body { font: 16px/1.5 sans-serif; margin: 24px; max-width: 720px } section, #cases dl { border-top: 1px solid #bbb; padding: 8px 0 }
dl { display: grid; grid-template-columns: max-content 1fr; gap: 0 16px } dd { margin: 0; white-space: pre-wrap } input { font: inherit }</style>
<h1>Support desk</h1>
<p><label>Agents at work <input id="agents" type="number" min="0" size="3"></label></p>
<p id="failure" role="alert"></p>
<div id="chats"></div>
<h2>Cases of callers</h2>
<div id="cases"></div>
<script>${SCRIPT}</script></html>`;
