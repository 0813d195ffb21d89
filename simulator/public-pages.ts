import { createHash } from "node:crypto";
import { Answer, type HomeRequest, Refusal, type Routes } from "./router";
import type { SimulatedHome } from "./simulated-home";
import { readToken } from "./tokens";

export const escapeHtml = (text: string) =>
  text.replace(/[&<>"]/g, (character) => `&#${character.charCodeAt(0)};`);

/** A page with lines of text, and below them what is HTML already. */
export const page = (title: string, lines: readonly string[], rest = "") =>
  new Answer(
    `<!doctype html><html lang="en"><meta name="viewport" content="width=device-width">
<title>${escapeHtml(title)}</title><body style="font-family: sans-serif; margin: 24px">
<h1>${escapeHtml(title)}</h1>${lines.map((line) => `<p>${escapeHtml(line)}</p>`).join("")}${rest}</body></html>`,
    { "Content-Type": "text/html; charset=utf-8" },
  );

const VIDEO = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 120 90">
<rect width="120" height="90" fill="#33495b"/><path d="M48 30v30l26-15z" fill="#fff"/></svg>`;

const SESSION = "session";

const visitorOf = ({ accounts }: SimulatedHome, session: string) =>
  accounts.find(({ id }) => id === readToken("session", session)?.sub);

function isAccountPage(address: string, host?: string): boolean {
  const target = URL.canParse(address) ? new URL(address) : undefined;
  return target?.host === host && /^\/(ie\/)?my\//.test(target?.pathname ?? "");
}

/** A page of the web shop. Inside the app it tells when it is there, and when its back link is pressed. */
function accountPage(home: SimulatedHome, { params, headers }: HomeRequest): Answer {
  const cookie = headers.cookie?.match(`${SESSION}=([^;]+)`)?.[1] ?? "";
  const visitor = visitorOf(home, cookie);
  const title = (params.page ?? "").replace(/[_-]/g, " ").replace(/^./, (letter) => letter.toUpperCase());
  const back = `<a href="#" onclick="parent.postMessage('backButton#', '*')">Back to the app</a>`;
  const script = `<script>parent.postMessage("webviewReady#", "*")</script>`;
  return page(
    title,
    [visitor ? `${visitor.firstName} is signed in.` : "Please sign in."],
    `${back}${script}`,
  );
}

/** Files and web pages that anybody may read. */
export const publicRoutes = (home: SimulatedHome): Routes => ({
  "GET /1.0/apps/react-native/global-config": () => home.globalConfig,
  "GET /1.0/apps/corvelhome/power-consumption": () => ({ average: 30 }),

  "GET /dev/config.json": () => ({
    reviewsEnabled: true,
    checkFirstInstalledDate: false,
    version: 1,
    blocklist: [],
  }),

  "GET /incidents/:file"({ params: { file = "" }, headers }) {
    const outage = home.outages.get(file.replace(/\.json$/, ""));
    if (!outage) throw new Refusal(404, "NOT_FOUND");
    const { body, etag } = outage;
    return headers["if-none-match"] === etag
      ? new Answer("", { etag }, 304)
      : new Answer(body, { etag, "Content-Type": "application/json" });
  },

  // A help video, and the picture that stands for it in lists.
  "GET /player/:id": () => new Answer(VIDEO, { "Content-Type": "image/svg+xml" }),
  "GET /vi/:id/:file": () => new Answer(VIDEO, { "Content-Type": "image/svg+xml" }),

  "GET /my/:page": (request) => accountPage(home, request),
  "GET /ie/my/:page": (request) => accountPage(home, request),

  "GET /redirect"({ query, headers }) {
    const session = query.get("session") ?? "";
    const account = visitorOf(home, session);
    const address = query.get("redirect") ?? "";
    if (account && isAccountPage(address, headers.host)) {
      const cookie = `${SESSION}=${session}; Path=/; HttpOnly; SameSite=Lax`;
      return new Answer("", { Location: address, "Set-Cookie": cookie }, 302);
    }
    return account
      ? page("Welcome back", [`${account.firstName} is signed in.`, `The way leads on to ${address}.`])
      : page("Please sign in", [`The way leads on to ${address}.`]);
  },

  /** One page that stands in for all of the web account, the shop and the help. */
  "GET /.*"({ headers }) {
    if (!headers.accept?.includes("text/html")) throw new Refusal(404, "NOT_FOUND");
    return page("Corvel", ["This page belongs to the simulated home."]);
  },
});

/** Publishes a message of the service's operators in one region, or withdraws it. */
export function publishOutage(home: SimulatedHome, message: { region?: string } | undefined): void {
  const { region = "gb", ...file } = message ?? {};
  if (Object.keys(file).length === 0) {
    home.outages.clear();
    return;
  }
  const body = JSON.stringify(file);
  home.outages.set(region, {
    body,
    etag: `"${createHash("sha256").update(body).digest("hex").slice(0, 16)}"`,
  });
}
