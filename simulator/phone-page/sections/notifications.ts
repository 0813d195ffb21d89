/*
 * Lists what the service holds as buttons with a bold title and the text below it; pressing one
 * sends its id back as a tap, and an empty list becomes one plain sentence.
 */
import type { Section } from "./section";

export const notifications: Section = {
  service: "shownNotifications",
  title: "Notifications",
  markup: `<div class="list"></div>`,
  style: `
.list { display: grid; gap: 8px; }
.list button { text-align: left; border-radius: 14px; padding: 12px 16px; background: #eef2f5; color: inherit; }
.list strong { display: block; }
`,
  script: `
const list = root.querySelector(".list");
follow((shown) => draw(list, ...(shown.length === 0 ? [make("p", { textContent: "There are none." })] : shown.map(
  ({ id, title, text }) => make("button", { onclick: () => act({ tap: id }) }, make("strong", { textContent: title }), text ?? ""),
))));
`,
};
