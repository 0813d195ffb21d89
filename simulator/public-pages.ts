import { createHash } from "node:crypto";
import { Answer, Refusal, type Routes } from "./router";
import type { SimulatedHome } from "./simulated-home";
import { readToken } from "./tokens";

const escapeHtml = (text: string) => text.replace(/[&<>"]/g, (character) => `&#${character.charCodeAt(0)};`);

const page = (title: string, ...lines: string[]) =>
  new Answer(
    `<!doctype html><html lang="en"><meta name="viewport" content="width=device-width">
<title>${escapeHtml(title)}</title><body style="font-family: sans-serif; margin: 24px">
<h1>${escapeHtml(title)}</h1>${lines.map((line) => `<p>${escapeHtml(line)}</p>`).join("")}</body></html>`,
    { "Content-Type": "text/html; charset=utf-8" },
  );

/** Files and web pages that anybody may read. */
export const publicRoutes = (home: SimulatedHome): Routes => ({
  "GET /1.0/apps/react-native/global-config": () => home.globalConfig,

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

  "GET /redirect"({ query }) {
    const account = home.accounts.find(
      ({ id }) => id === readToken("session", query.get("session") ?? "")?.sub,
    );
    const address = query.get("redirect") ?? "";
    return account
      ? page("Welcome back", `${account.firstName} is signed in.`, `The way leads on to ${address}.`)
      : page("Please sign in", `The way leads on to ${address}.`);
  },

  /** One page that stands in for all of the web account, the shop and the help. */
  "GET /.*"({ headers }) {
    if (!headers.accept?.includes("text/html")) throw new Refusal(404, "NOT_FOUND");
    return page("Corvel", "This page belongs to the simulated home.");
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
