/*
 * Lets a person say, record and delete Siri phrases, and set whether Siri may be used. The
 * controls don't change what is listed: they send wishes through act, and the callback given to
 * follow then draws the phrases, the answer, the hints and the permission from what the service
 * holds. The sheet for recording works the same way, so it opens and closes when the held state
 * gains or loses a sheet and not when a button is pressed.
 */
import type { Section } from "./section";

/**
 * The three ways out of the sheet meet in leaveSheet and differ only in the phrase: Done sends
 * what was typed, Delete phrase an empty text, and Cancel or the Escape key none at all. Both
 * preventDefault calls matter, as the browser would otherwise close the dialog itself and hide the
 * message about a phrase that is taken. While the sheet is open, showSheet returns before it fills
 * the fields, because a change elsewhere in the state would otherwise overwrite what is being
 * typed. A permission that isn't held selects Ask.
 */
export const siriShortcuts: Section = {
  service: "siriShortcuts",
  title: "Siri",
  system: "ios",
  markup: `
<dialog aria-label="Add to Siri"><form method="dialog">
  <h3></h3>
  <label>When I say <input name="phrase" required autocomplete="off"></label>
  <p class="problem" role="alert"></p>
  <div class="row"><button class="plain" type="button" name="cancel">Cancel</button><button class="plain" type="button" name="remove">Delete phrase</button><button>Done</button></div>
</form></dialog>
<form class="row say"><input name="say" aria-label="Say a phrase" placeholder="Say a phrase" autocomplete="off"><button>Say</button></form>
<p class="answer" role="status"></p>
<ul class="phrases"></ul>
<label class="row">Corvel may use Siri <select name="permission"><option value="granted">Yes</option><option value="blocked">No</option><option value="">Ask</option></select></label>
<p class="hints"></p>
`,
  style: `
.row { display: flex; flex-wrap: wrap; gap: 8px; align-items: center; }
.say input { flex: 1; min-width: 0; border-radius: 999px; padding: 10px 16px; }
.answer { min-height: 1.4em; margin: 12px 0; font-size: 18px; }
ul { list-style: none; margin: 0 0 12px; padding: 0; }
li { display: flex; gap: 8px; align-items: center; padding: 8px 0; border-top: 1px solid #d5dce2; }
li div { flex: 1; min-width: 0; overflow-wrap: anywhere; }
li strong { display: block; }
.plain { background: #e8ecef; color: inherit; }
.hints { margin: 12px 0 0; color: #5e7183; font-size: 14px; }
dialog { border: 0; border-radius: 20px; padding: 20px; width: min(100% - 32px, 360px); color: inherit; }
dialog::backdrop { background: #141c2480; }
dialog label { display: grid; gap: 4px; }
dialog input { padding: 10px 12px; }
.problem { color: #a3212f; margin: 8px 0; }
dialog .row { justify-content: flex-end; margin-top: 12px; }
`,
  script: `
const find = (selector) => root.querySelector(selector);
const sheet = find("dialog");
const recording = sheet.querySelector("form");
const speaking = find(".say");
const permission = find("select");

speaking.onsubmit = (event) => {
  event.preventDefault();
  const { say } = speaking.elements;
  if (say.value.trim()) act({ say: say.value.trim() });
  say.value = "";
};
permission.onchange = () => act({ permission: permission.value });
const leaveSheet = async (phrase) => {
  const isDone = await act({ closeSheet: { phrase } });
  find(".problem").textContent = isDone ? "" : "Another shortcut has this phrase.";
};
recording.onsubmit = (event) => {
  event.preventDefault();
  leaveSheet(recording.elements.phrase.value);
};
recording.elements.cancel.onclick = () => leaveSheet();
recording.elements.remove.onclick = () => leaveSheet("");
sheet.oncancel = (event) => {
  event.preventDefault();
  leaveSheet();
};

const showSheet = (wanted) => {
  if (!wanted) return sheet.close();
  if (sheet.open) return;
  find("h3").textContent = wanted.title;
  find(".problem").textContent = "";
  recording.elements.phrase.value = wanted.phrase;
  recording.elements.remove.hidden = !wanted.isRecorded;
  sheet.showModal();
};
const list = (title, names) => (names.length === 0 ? "" : title + names.join(", ") + ". ");
follow(({ answer = "", phrases, donated, suggested, permission: held = "", sheet: wanted }) => {
  showSheet(wanted);
  find(".answer").textContent = answer || (phrases.length === 0 ? "No phrase is recorded yet." : "");
  permission.value = held;
  find(".hints").textContent = list("Used in the app: ", donated) + list("Proposed by the app: ", suggested);
  draw(find(".phrases"), ...phrases.map(({ phrase, title }) => make("li", {},
    make("div", {}, make("strong", { textContent: "“" + phrase + "”" }), title),
    make("button", { textContent: "Say", ariaLabel: "Say “" + phrase + "”", onclick: () => act({ say: phrase }) }),
    make("button", { textContent: "Delete", ariaLabel: "Delete “" + phrase + "”", className: "plain", onclick: () => act({ deletePhrase: phrase }) }),
  )));
});
`,
};
