import { keypadPins } from "./alarm/pins";
import { type Home, type Invitation, isUserType } from "./first-state";
import { escapeHtml, page } from "./public-pages";
import { Refusal, type Routes } from "./router";
import type { SimulatedHome } from "./simulated-home";

const TWO_DAYS = 48 * 3600_000;

export const hasExpired = ({ createdAt }: Invitation, now: number) => now - createdAt > TWO_DAYS;

const SCRIPT = `
for (const button of document.querySelectorAll("button")) button.onclick = async () => {
  const token = new URLSearchParams(location.search).get("token");
  const answer = await fetch("/invitation", {
    method: "POST",
    headers: { "Content-Type": "application/json" },
    body: JSON.stringify({ token, accountId: button.value }),
  });
  document.querySelector("main").textContent = answer.ok
    ? "Welcome! The home is in your app now."
    : "This invitation doesn't hold any more.";
};`;

/** Where the link of an invitation leads: one of the accounts accepts it. */
export function invitationRoutes(simulated: SimulatedHome): Routes {
  const pins = keypadPins(simulated);

  function find(token: unknown): { home: Home; invitation: Invitation } {
    for (const home of simulated.homes) {
      const invitation = home.invitations.find((other) => other.token === token);
      if (invitation && !invitation.accepted && !hasExpired(invitation, simulated.now()))
        return { home, invitation };
    }
    throw new Refusal(404, "NOT_FOUND", "This invitation doesn't hold any more");
  }

  return {
    "GET /invitation"({ query }) {
      const { home, invitation } = find(query.get("token"));
      const others = simulated.accounts.filter(({ homes }) => !homes[home.id]);
      const buttons = others.map(
        ({ id, email }) => `<p><button value="${escapeHtml(id)}">Accept as ${escapeHtml(email)}</button></p>`,
      );
      return page(
        `${invitation.recipient}, you are invited to ${home.name}`,
        [],
        `<main>${buttons.join("")}</main><script>${SCRIPT}</script>`,
      );
    },
    "POST /invitation"({ body }) {
      const { token, accountId } = (body ?? {}) as { token?: string; accountId?: string };
      const { home, invitation } = find(token);
      const account = simulated.accounts.find(({ id }) => id === accountId);
      if (!account || account.homes[home.id]) throw new Refusal(400, "MALFORMED_REQUEST");
      account.homes[home.id] = isUserType(invitation.userType) ? invitation.userType : "GUEST";
      invitation.accepted = true;
      pins.handOver(home, invitation.id, account.id);
    },
  };
}
