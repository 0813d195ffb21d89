import type { CognitoUser, CognitoUserSession, IAuthenticationCallback } from "amazon-cognito-identity-js";
import { jwtDecode } from "jwt-decode";
import { MALFORMED_REQUEST, NOT_FOUND } from "@/api/platform-errors";
import { APIError, ConnectionLostError } from "@/api/request";
import type { SessionTokens } from "@/api/session-access";
import { secret } from "@/api/shapes";
import { compareClocks, hasTokenExpired, refreshTokens } from "@/api/token-refresh";
import { Secret } from "@/log/secret";
import { steadyNow } from "@/phone/clock";
import { loadCode } from "@/phone/installed-app";
import { onPageEnd } from "@/phone/page-end";
import { PersistenceManager, StorageInstanceId } from "@/storage/persistence-manager";
import { computePowersFast } from "./library-numbers";

export interface IdentityPool {
  userPoolId: string;
  userPoolWebClientId: string;
  /** Only where the identity service isn't the region's own. */
  endpoint?: string;
}

/** An error of the service in the words of all other requests. */
export function toRequestError(reason: unknown): Error {
  const { code, name, message = "" } = reason as { code?: string; name?: string; message?: string };
  const isLost = code === "NetworkError" || name === "TimeoutError" || message === "Network error";
  if (isLost) return new ConnectionLostError(message);
  const { status } = code === "ResourceNotFoundException" ? NOT_FOUND : MALFORMED_REQUEST;
  return new APIError({ code: status }, message || String(code));
}

/** A user on the way through a sign-in: with a session when it is complete, else with the name of what is asked. */
export interface SignInStep {
  user: CognitoUser;
  challengeName?: string;
  challengeParameters?: { error?: string };
  tokens?: SessionTokens;
  /** From now on, the service asks for no second factor on this phone. */
  hasMadeTrusted?: boolean;
}

const REQUEST_TIMEOUT = 30_000;
const SIGN_OUT_TIMEOUT = 3000;

let pool: IdentityPool | undefined;

export function configureAuth(next: IdentityPool): void {
  pool = next;
}

function configuredPool(): IdentityPool {
  if (!pool) throw new Error("The identity client has no user pool");
  return pool;
}

const authStore = () => PersistenceManager.instanceOf(StorageInstanceId.AUTH);

const read = (key: string) => authStore().getString(key) || null;

/** Counts the sessions. What the library still waits for when one ends is not written any more. */
let sessionNumber = 0;

/** The form in which the identity library wants its storage. */
function storageOfSession() {
  const own = sessionNumber;
  const whileOpen =
    <Args extends unknown[]>(write: (...args: Args) => void) =>
    (...args: Args) => {
      if (own === sessionNumber) write(...args);
    };
  return {
    getItem: read,
    setItem: whileOpen((key: string, value: string) => authStore().set(key, value)),
    removeItem: whileOpen((key: string) => authStore().delete(key)),
    clear: whileOpen(() => authStore().clearAll()),
  };
}

/** What sends the library's requests. */
interface LibraryClient {
  fetchOptions: RequestInit;
  request: (...args: unknown[]) => void;
  requestWithRetry: (...args: unknown[]) => void;
}

/** The library is large and only a sign-in, a refresh and a sign-out need it, so it loads with the first of them. */
async function loadLibrary() {
  const library = await import("amazon-cognito-identity-js");
  computePowersFast(library);
  return library;
}

/** For whoever is about to sign in. If it can't be loaded now, the sign-in says so. */
export const prepareSignIn = () => void loadCode(loadLibrary).catch(() => undefined);

async function openPool() {
  const library = await loadLibrary();
  const { userPoolId, userPoolWebClientId, endpoint } = configuredPool();
  const storage = storageOfSession();
  const userPool = new library.CognitoUserPool({
    UserPoolId: userPoolId,
    ClientId: userPoolWebClientId,
    endpoint,
    Storage: storage,
  });
  // The library has no time limit of its own, but hands on what it reads here for each request. The same client sends
  // the user's code, which may have taken minutes to arrive.
  const { client } = userPool as unknown as { client: LibraryClient };
  Object.defineProperty(client.fetchOptions, "signal", {
    enumerable: true,
    get: () => AbortSignal.timeout(REQUEST_TIMEOUT),
  });
  // It would repeat a refused refresh for seconds, while every other request waits for the outcome.
  client.requestWithRetry = client.request;
  const userNamed = (username: string) =>
    new library.CognitoUser({ Username: username, Pool: userPool, Storage: storage });
  return { library, userNamed };
}

const keyOf = (...parts: string[]) =>
  ["CognitoIdentityServiceProvider", configuredPool().userPoolWebClientId, ...parts].join(".");

const storedUsername = () => read(keyOf("LastAuthUser"));

function tokensOf(session: CognitoUserSession): SessionTokens {
  return {
    token: new Secret(session.getIdToken().getJwtToken()),
    accessToken: new Secret(session.getAccessToken().getJwtToken()),
    refreshToken: new Secret(session.getRefreshToken().getToken()),
  };
}

/** Turns the library's callbacks into the next step of the sign-in. */
async function nextStep(
  user: CognitoUser,
  run: (callbacks: IAuthenticationCallback) => void,
): Promise<SignInStep> {
  const askedAt = steadyNow();
  const step = await new Promise<SignInStep>((resolve, reject) => {
    const ask = (challengeName: string) => () => resolve({ user, challengeName });
    // Of a question that it doesn't know, the library makes a session without tokens.
    const isEmpty = (session: CognitoUserSession) => !session.getIdToken().getJwtToken();
    const askUnknown = () => resolve({ user, challengeName: user.challengeName ?? "unknown" });
    run({
      onSuccess: (session) =>
        isEmpty(session) ? askUnknown() : resolve({ user, tokens: tokensOf(session) }),
      onFailure(error) {
        // The session is there, though the phone could not be made a trusted one.
        const session = user.getSignInUserSession();
        if (!session) return reject(error);
        if (isEmpty(session)) return askUnknown();
        const tokens = tokensOf(session);
        storeSession(tokens);
        resolve({ user, tokens });
      },
      newPasswordRequired: ask("NEW_PASSWORD_REQUIRED"),
      mfaSetup: ask("MFA_SETUP"),
      mfaRequired: ask("SMS_MFA"),
      totpRequired: ask("SOFTWARE_TOKEN_MFA"),
      selectMFAType: ask("SELECT_MFA_TYPE"),
      customChallenge: (challengeParameters: { error?: string }) =>
        resolve({ user, challengeName: "CUSTOM_CHALLENGE", challengeParameters }),
    });
  });
  if (step.tokens) compareClocks(step.tokens, askedAt);
  return step;
}

export async function signIn({
  username,
  password,
}: {
  username: string;
  password: string;
}): Promise<SignInStep> {
  const { library, userNamed } = await openPool();
  const user = userNamed(username);
  const details = new library.AuthenticationDetails({ Username: username, Password: password });
  return nextStep(user, (callbacks) => user.authenticateUser(details, callbacks));
}

/** Has a code sent to the user's e-mail address, which signs in in place of the password. */
export async function startEmailCodeSignIn(username: string): Promise<SignInStep> {
  const { library, userNamed } = await openPool();
  const user = userNamed(username);
  user.setAuthenticationFlowType("CUSTOM_AUTH");
  const details = new library.AuthenticationDetails({ Username: username });
  return nextStep(user, (callbacks) => user.initiateAuth(details, callbacks));
}

/** Answers the code that was asked for. */
export async function answerCode({ user, challengeName }: SignInStep, code: string): Promise<SignInStep> {
  // The phone's own password, by which the service will know it again.
  const readPassword = () => read(keyOf(user.getUsername(), "randomPasswordKey"));
  const before = readPassword();
  const step = await nextStep(user, (callbacks) =>
    challengeName === "CUSTOM_CHALLENGE"
      ? user.sendCustomChallengeAnswer(code, callbacks)
      : user.sendMFACode(code, callbacks, challengeName),
  );
  return { ...step, hasMadeTrusted: readPassword() !== before };
}

/** Whether the user prefers a second factor. One that can't be read counts as none, since the sign-in is complete. */
export function hasPreferredFactor(user: CognitoUser): Promise<boolean> {
  return new Promise((resolve) => {
    user.getUserData((error, data) => resolve(!error && Boolean(data?.PreferredMfaSetting)), {
      bypassCache: true,
    });
  });
}

/** The same for the signed-in user, as the service has it now. */
export async function fetchHasPreferredFactor(): Promise<boolean> {
  const { user } = await openUser();
  if (!user) throw new Error("Nobody is signed in");
  return new Promise((resolve, reject) => {
    user.getUserData(
      (error, data) => (error ? reject(toRequestError(error)) : resolve(Boolean(data?.PreferredMfaSetting))),
      { bypassCache: true },
    );
  });
}

/** The session that the last run left on the phone. Asks nobody, so it is there without a network too. */
export function getStoredSession(): SessionTokens | undefined {
  const username = storedUsername();
  if (!username) return undefined;
  const [token, accessToken, refreshToken] = ["idToken", "accessToken", "refreshToken"].map((name) =>
    secret(read(keyOf(username, name)) ?? undefined),
  );
  return token && accessToken && refreshToken ? { token, accessToken, refreshToken } : undefined;
}

/** Puts a session that was kept elsewhere where this client looks for it. */
export function storeSession({ token, accessToken, refreshToken }: SessionTokens): void {
  const username = jwtDecode<{ "cognito:username": string }>(token.reveal())["cognito:username"];
  const values = { idToken: token, accessToken, refreshToken };
  for (const [name, value] of Object.entries(values)) authStore().set(keyOf(username, name), value.reveal());
  // The phone stays remembered, so that its user needs no second factor.
  const { device_key: deviceKey } = jwtDecode<{ device_key?: string }>(accessToken.reveal());
  if (deviceKey) authStore().set(keyOf(username, "deviceKey"), deviceKey);
  authStore().set(keyOf("LastAuthUser"), username);
}

export async function refreshSession(refreshToken: Secret): Promise<SessionTokens> {
  const username = storedUsername();
  if (!username) throw new Error("Nobody is signed in");
  const { library, userNamed } = await openPool();
  const token = new library.CognitoRefreshToken({ RefreshToken: refreshToken.reveal() });
  return new Promise((resolve, reject) => {
    userNamed(username).refreshSession(token, (error, session: CognitoUserSession) => {
      if (!error) return resolve(tokensOf(session));
      const failure = toRequestError(error);
      // A refusal is known by the service's own code.
      reject(failure instanceof ConnectionLostError ? failure : error);
    });
  });
}

/** The signed-in user, for operations on the account. Without one, or where the phone isn't trusted, there is less. */
export async function openUser(): Promise<{ user?: CognitoUser; deviceKey?: string }> {
  const username = storedUsername();
  if (!username) return {};
  // The library would refresh the session by itself, and the app would hear nothing of it.
  const error = hasTokenExpired() ? await refreshTokens() : null;
  if (error) throw error;
  const { userNamed } = await openPool();
  const user = userNamed(username);
  await new Promise<void>((resolve, reject) =>
    user.getSession((reason: Error | null) => (reason ? reject(reason) : resolve())),
  );
  user.getCachedDeviceKeyAndPassword();
  return { user, deviceKey: read(keyOf(username, "deviceKey")) ?? undefined };
}

/** If it is this phone that the service has forgotten, it drops its own key, too. */
export function forgetOwnTrust(deviceKey: string): void {
  const username = storedUsername() ?? "";
  if (read(keyOf(username, "deviceKey")) !== deviceKey) return;
  for (const name of ["deviceKey", "deviceGroupKey", "randomPasswordKey"]) {
    authStore().delete(keyOf(username, name));
  }
}

const SESSION_KEYS = ["idToken", "accessToken", "refreshToken", "clockDrift", "userData"];

/**
 * Takes the session off the phone at once. The identity service is told as far as it can be reached, once the last request
 * of the session is over.
 */
export async function signOut(lastRequest: Promise<unknown> = Promise.resolve()): Promise<void> {
  const username = storedUsername();
  if (!username) return;
  const { userPoolId, userPoolWebClientId: ClientId, endpoint } = configuredPool();
  const Token = read(keyOf(username, "refreshToken"));
  sessionNumber += 1;
  for (const name of SESSION_KEYS) authStore().delete(keyOf(username, name));
  authStore().delete(keyOf("LastAuthUser"));

  const [region] = userPoolId.split("_");
  let answer: Promise<unknown> | undefined;
  const revoke = () => {
    answer ??= fetch(endpoint ?? `https://cognito-idp.${region}.amazonaws.com/`, {
      method: "POST",
      headers: {
        "Content-Type": "application/x-amz-json-1.1",
        "X-Amz-Target": "AWSCognitoIdentityProviderService.RevokeToken",
      },
      body: JSON.stringify({ Token, ClientId }),
      keepalive: true,
      signal: AbortSignal.timeout(SIGN_OUT_TIMEOUT),
    });
    return answer;
  };
  // Nobody else knows the session any more, so whoever closes the app now ends it with that.
  const unfollow = onPageEnd(() => void revoke().catch(() => undefined));
  await lastRequest;
  unfollow();
  await revoke();
}
