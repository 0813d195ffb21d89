import { beforeEach, expect, it, onTestFinished, vi } from "vitest";
import { ConnectionLostError } from "@/api/request";
import { Secret } from "@/log/secret";
import { notePlatformTime, platformNow } from "@/phone/clock";
import { PersistenceManager } from "@/storage/persistence-manager";
import {
  answerCode,
  configureAuth,
  refreshSession,
  signOut,
  startEmailCodeSignIn,
  storeSession,
} from "./identity-client";

beforeEach(async () => {
  await PersistenceManager.open();
  configureAuth({ userPoolId: "local_Pool", userPoolWebClientId: "client", endpoint: "http://identity/" });
});

it("gives each request of a sign-in its own time, however long the user waits for the code", async () => {
  const limits: AbortController[] = [];
  vi.spyOn(AbortSignal, "timeout").mockImplementation(() => {
    const limit = new AbortController();
    limits.push(limit);
    return limit.signal;
  });
  const challenge = { ChallengeName: "CUSTOM_CHALLENGE", ChallengeParameters: {}, Session: "1" };
  vi.stubGlobal("fetch", async (_: string, { signal }: RequestInit) => {
    signal?.throwIfAborted();
    return Response.json(challenge);
  });

  const step = await startEmailCodeSignIn("code@example.com");
  for (const limit of limits) limit.abort();
  await expect(answerCode(step, "123456")).resolves.toMatchObject({ challengeName: "CUSTOM_CHALLENGE" });
});

it("takes the first refusal of a refresh for an answer, but no gap in the network", async () => {
  const token = `.${btoa(JSON.stringify({ "cognito:username": "olivia" }))}.`;
  const secret = new Secret(token);
  storeSession({ token: secret, accessToken: secret, refreshToken: new Secret("refresh") });
  const refusal = { __type: "NotAuthorizedException", message: "Refresh Token has been revoked" };
  const send = vi.fn().mockRejectedValueOnce(new TypeError("Failed to fetch"));
  vi.stubGlobal("fetch", send);
  await expect(refreshSession(new Secret("refresh"))).rejects.toBeInstanceOf(ConnectionLostError);
  send.mockClear().mockImplementation(async () => Response.json(refusal, { status: 400 }));
  await expect(refreshSession(new Secret("refresh"))).rejects.toMatchObject({
    code: "NotAuthorizedException",
  });
  expect(send).toHaveBeenCalledTimes(1);
});

it("ends a session at the service once, also if the app is closed before the last request has an answer", async () => {
  const token = new Secret(`.${btoa(JSON.stringify({ "cognito:username": "olivia" }))}.`);
  storeSession({ token, accessToken: token, refreshToken: new Secret("refresh") });
  const send = vi.fn(async (_: string, _init: RequestInit) => Response.json({}));
  vi.stubGlobal("fetch", send);
  let answerLast = () => {};
  const lastRequest = new Promise<void>((resolve) => {
    answerLast = resolve;
  });
  const end = signOut(lastRequest);
  expect(send).not.toHaveBeenCalled();
  window.dispatchEvent(new Event("pagehide"));
  answerLast();
  await end;
  const revocation = { keepalive: true, body: JSON.stringify({ Token: "refresh", ClientId: "client" }) };
  // A page's end also ends what other tests have left open.
  const own = send.mock.calls.filter(([url]) => url === "http://identity/");
  expect(own).toEqual([["http://identity/", expect.objectContaining(revocation)]]);
});

it("signs in with the right code, also when the phone can't be made a trusted one, and knows the time by that", async () => {
  const iat = Math.floor(Date.now() / 1000) + 600;
  const token = `.${btoa(JSON.stringify({ "cognito:username": "sara", device_key: "phone", iat }))}.`;
  onTestFinished(() => notePlatformTime(Date.now()));
  const answers: Record<string, object> = {
    InitiateAuth: { ChallengeName: "CUSTOM_CHALLENGE", ChallengeParameters: {}, Session: "1" },
    RespondToAuthChallenge: {
      AuthenticationResult: {
        ...{ IdToken: token, AccessToken: token, RefreshToken: "refresh" },
        NewDeviceMetadata: { DeviceKey: "phone", DeviceGroupKey: "group" },
      },
    },
  };
  vi.stubGlobal("fetch", async (_: string, { headers }: { headers: Record<string, string> }) => {
    const answer = answers[headers["X-Amz-Target"]?.split(".")[1] ?? ""];
    return answer ? Response.json(answer) : Response.json({ __type: "InternalError" }, { status: 500 });
  });
  const step = await answerCode(await startEmailCodeSignIn("sara"), "123456");
  expect([step.tokens?.token.reveal(), step.tokens?.refreshToken.reveal()]).toEqual([token, "refresh"]);
  expect(step.hasMadeTrusted).toBe(false);
  expect(Math.floor(platformNow() / 1000)).toBe(iat);
});

it("names a question that the library doesn't know, in place of a session without tokens", async () => {
  const challenges = ["CUSTOM_CHALLENGE", "EMAIL_OTP"];
  vi.stubGlobal("fetch", async () =>
    Response.json({ ChallengeName: challenges.shift(), ChallengeParameters: {}, Session: "1" }),
  );
  const step = await answerCode(await startEmailCodeSignIn("sara"), "123456");
  expect([step.challengeName, step.tokens]).toEqual(["EMAIL_OTP", undefined]);
});
