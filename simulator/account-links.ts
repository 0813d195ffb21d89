import { randomUUID } from "node:crypto";
import { addDevice } from "./device";
import { page } from "./public-pages";
import { Answer, type HomeRequest, Refusal, type Routes } from "./router";
import type { SessionRoutes } from "./session";
import type { SimulatedHome } from "./simulated-home";

/** By the addresses of their services. */
const makers = {
  "heat-pumps": { title: "Daikin", nodeClass: "heatpump" },
  tanks: { title: "Mixergy", nodeClass: "hotwatertank" },
};
type Maker = keyof typeof makers;

const JOIN_DELAY = 5000;

interface SignIn {
  maker: Maker;
  homeId: string;
  /** The page of the app that the maker leads back to. */
  back: string;
}
interface Grant extends SignIn {
  hasDevices: boolean;
}

/** The makers of heat pumps and tanks, whose accounts a household links with its own. */
export function accountLinks(home: SimulatedHome) {
  const signIns = new Map<string, SignIn>();
  const grants = new Map<string, Grant>();

  function join(nodeClass: string, homeId: string) {
    const { accounts } = home;
    const models = home.homes.flatMap(({ devices }) => devices);
    const model = models.find((device) => device.nodeClass === nodeClass);
    if (!model) throw new Refusal(500, "FAILED", `There is no ${nodeClass} to copy`);
    // Whoever links the same account again gets no second device.
    const id = `${model.id}-${homeId}`;
    const add = () => {
      const isMissing = home.accounts === accounts && !home.graph.get(id);
      if (isMissing) addDevice(home.graph, { ...model, id, since: home.now() }, homeId, "");
    };
    setTimeout(add, JOIN_DELAY).unref();
    return { id };
  }

  const sessionRoutesOf = (maker: Maker): SessionRoutes => ({
    [`POST /${maker}/log-in`](account, { body, headers }) {
      const { homeId } = body as { homeId: string };
      if (!home.homeOf(account, homeId)) throw new Refusal(403, "FORBIDDEN");
      const state = randomUUID();
      signIns.set(state, { maker, homeId, back: `${headers.origin}/signed-in.html` });
      return { url: `http://${headers.host}/${maker}/sign-in?state=${state}` };
    },

    [`POST /${maker}/register`](account, { body }) {
      const { homeId, code } = body as { homeId: string; code: string };
      const grant = grants.get(code);
      grants.delete(code);
      if (grant?.maker !== maker || grant.homeId !== homeId || !home.homeOf(account, homeId)) {
        throw new Refusal(400, "INVALID_CODE");
      }
      return grant.hasDevices ? [join(makers[maker].nodeClass, homeId)] : [];
    },
  });

  /** Where a person signs in with the maker. It keeps no tie to the page that has opened it. */
  const showSignIn =
    (maker: Maker) =>
    ({ query }: HomeRequest) => {
      const state = query.get("state") ?? "";
      const signIn = signIns.get(state);
      if (!signIn) return page(makers[maker].title, ["This sign-in is over."]);
      const grant = (hasDevices: boolean) => {
        const code = `4/0A${randomUUID()}~_.`;
        grants.set(code, { ...signIn, hasDevices });
        return { code };
      };
      const linkTo = (text: string, answer: Record<string, string>) =>
        `<p><a href="${signIn.back}?${new URLSearchParams({ ...answer, state })}">${text}</a></p>`.replaceAll(
          "&",
          "&amp;",
        );
      const ways = [
        linkTo("Sign in", grant(true)),
        linkTo("Sign in to an account without devices", grant(false)),
        linkTo("Refuse", { error: "access_denied" }),
        `<p><button onclick="window.close()">Close this window</button></p>`,
      ];
      const { body, headers } = page(
        makers[maker].title,
        ["Corvel wants to read your devices."],
        ways.join(""),
      );
      return new Answer(body, { ...headers, "Cross-Origin-Opener-Policy": "same-origin" });
    };

  const names = Object.keys(makers) as Maker[];
  return {
    session: Object.assign({}, ...names.map(sessionRoutesOf)) as SessionRoutes,
    routes: Object.fromEntries(names.map((maker) => [`GET /${maker}/sign-in`, showSignIn(maker)])) as Routes,
  };
}
