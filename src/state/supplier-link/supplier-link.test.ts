import { beforeEach, expect, it, vi } from "vitest";
import { connectSession, session } from "@/api/session-access";
import { setCrashReportClient } from "@/log/crash-reports";
import { Secret } from "@/log/secret";
import { openTestHome, type TestStore } from "@/state/nodes/test-store";
import { startWatcherLists } from "@/state/workflow-runner";
import * as actions from "./actions";
import * as link from "./selectors";
import { qvoSagas, qvoSmartMeterLoginSaga } from "./workflows";

const ACCOUNT = { username: "customer@example.com", password: new Secret("secret-1") };
const addresses = [
  { uuid: "a", addressLabel: "1 {Elm} Road" },
  { uuid: "b", addressLabel: "2 Mill Lane" },
];

let store: TestStore;
let answers: Record<"token" | "link" | "info", () => Response | Promise<Response>>;
let sent: { address: string; init: RequestInit }[];
beforeEach(async () => {
  store = await openTestHome();
  sent = [];
  answers = {
    token: () => Response.json({ access_token: "secret-2", refresh_token: "secret-3" }),
    link: () => new Response(""),
    info: () => Response.json({ data: { client: "corvel", expiresAt: 5, more: 1 } }),
  };
  vi.stubGlobal("fetch", async (address: string, init: RequestInit) => {
    sent.push({ address, init });
    if (address.endsWith("/uaa/oauth/token")) return answers.token();
    return address.endsWith("tokeninfo") ? answers.info() : answers.link();
  });
  connectSession({
    ...session(),
    getConfig: (key) => (key === "qvo:uaaBasicToken" ? "app" : `${location.origin}/`),
  });
  void store.runWorkflow(startWatcherLists, [qvoSagas]);
});

const read = <T>(selector: (state: ReturnType<TestStore["getState"]>) => T) => selector(store.getState());
const settled = () =>
  vi.waitFor(
    () =>
      expect([read(link.getFetchingToken), read(link.getSmartMeterAccountLinking)]).toEqual([false, false]),
    10_000,
  );
const bodyOf = (place: number) => JSON.parse(String(sent[place]?.init.body));

it("signs in as the supplier wants it, and links the account to the home", async () => {
  store.dispatch(actions.qvoSmartMeterLogin(ACCOUNT));
  await settled();
  expect(Array.from(sent[0]?.init.body as FormData)).toEqual([
    ["username", ACCOUNT.username],
    ["password", "secret-1"],
    ["grant_type", "password"],
  ]);
  expect(Object.keys(sent[0]?.init.headers ?? {})).toEqual(["User-Agent", "Authorization"]);
  expect(bodyOf(1)).toEqual({
    provider: { name: "KELVANE_ENERGY", accessToken: "secret-2" },
    home: "home",
    tandc: 4,
  });
  expect(read(link.getSmartMeterAccountLinked)).toBe(true);
  // Neither what is stored nor what is reported tells a secret.
  expect(JSON.stringify(store.getState().qvo)).not.toContain("secret");
});

it("lets the user choose among several addresses, and keeps them when the network fails", async () => {
  answers.link = () => Response.json({ reason: "MULTIPLE_ADDRESSES", addresses }, { status: 409 });
  store.dispatch(actions.qvoSmartMeterLogin(ACCOUNT));
  await settled();
  expect([read(link.getSmartMeterLinkingError), read(link.getAddresses)]).toEqual([
    "MULTIPLE_ADDRESSES",
    addresses,
  ]);
  answers.link = () => Promise.reject(new TypeError("no network"));
  const accessToken = read(link.getAccessToken) as Secret;
  store.dispatch(actions.qvoSmartMeterLinkAccount({ accessToken, address: "b" }));
  await settled();
  expect(bodyOf(2).provider.address).toBe("b");
  expect([read(link.getSmartMeterLinkingError), read(link.getAddresses)]).toEqual([undefined, addresses]);
});

const failures: [description: string | undefined, isLocked: boolean, tokenError: string][] = [
  ["error.client.userProfile.notFound", false, "LOGIN_ATTEMPT_FAILED"],
  ["error.client.userProfile.login.triesLeft.1", false, "LOGIN_ATTEMPT_FAILED"],
  ["error.server.userProfile.locked", true, "ACCOUNT_LOCKED"],
  ["Internal Server Error", false, "SYSTEM_FAILURE"],
  ["toString", false, "UNKNOWN_ERROR"],
  [undefined, false, "UNKNOWN_ERROR"],
];
it.each(failures)("understands a refusal with %s", async (description, isLocked, tokenError) => {
  const reports: unknown[] = [];
  setCrashReportClient((report) => void reports.push(report));
  answers.token = () => Response.json({ error_description: description }, { status: 401 });
  store.dispatch(actions.qvoHeatingLogin(ACCOUNT));
  expect(read(link.getFetchingToken)).toBe(true);
  await vi.waitFor(() => expect(read(link.getFetchingToken)).toBe(false));
  expect([read(link.getAccessTokenLocked), read(link.getAccessTokenError)]).toEqual([isLocked, tokenError]);
  expect(reports).toMatchObject([
    {
      level: "warning",
      tags: { qvo_account_link_error: tokenError },
      extras: { error_description: description },
    },
  ]);
  expect(JSON.stringify(reports)).not.toContain("secret-1");
  expect(sent).toHaveLength(1);
});

it("forgets a sign-in that the user has left, also when its answer is still to come", async () => {
  let answer = (_: Response) => {};
  answers.token = () =>
    new Promise((resolve) => {
      answer = resolve;
    });
  store.dispatch(actions.qvoSmartMeterLogin(ACCOUNT));
  await vi.waitFor(() => expect(sent).toHaveLength(1));
  store.dispatch(actions.resetQVOState());
  answer(Response.json({ access_token: "late" }));
  await new Promise((resolve) => setTimeout(resolve));
  expect(store.getState().qvo).toEqual({
    isFetching: false,
    fetchingTokenInfo: false,
    isLocked: false,
    smartMeterAccountLinked: false,
  });
  expect(sent).toHaveLength(1);
});

it("doesn't begin with a sign-in that was given up while its code was still to come", async () => {
  await store.runWorkflow(qvoSmartMeterLoginSaga, actions.qvoSmartMeterLogin(ACCOUNT));
  expect(sent).toEqual([]);
});

it("reads whose token it is", async () => {
  store.dispatch(actions.fetchTokenInfo());
  await vi.waitFor(() => expect(read(link.getTokenInfo)).toEqual({ client: "corvel", expiresAt: 5 }));
  answers.info = () => new Response("", { status: 500 });
  store.dispatch(actions.fetchTokenInfo());
  await vi.waitFor(() => expect(read(link.getFetchingTokenInfo)).toBe(false));
  expect(read(link.getTokenInfo)).toEqual({ client: "corvel", expiresAt: 5 });
});
