import { createHmac, randomBytes, randomUUID } from "node:crypto";
import { type Account, type Challenge, CODE } from "./first-state";
import { agreeOnKey } from "./password-proof";
import { Refusal, type Routes } from "./router";
import type { SimulatedHome } from "./simulated-home";
import { type Claims, createToken, readToken, TOKEN_SECONDS } from "./tokens";

const POOL_NAME = "SimulatedHome";
const YEAR = 365 * 24 * 60 * 60;

/** What the operations read of their requests. */
interface IdentityRequest {
  AuthFlow?: string;
  AuthParameters?: Record<string, string>;
  ChallengeName?: string;
  ChallengeResponses?: Record<string, string>;
  Session?: string;
  AccessToken?: string;
  Token?: string;
}

const notAuthorized = (message: string) => new Refusal(400, "NotAuthorizedException", message);
const wrongPassword = () => notAuthorized("Incorrect username or password.");
const badToken = () => notAuthorized("The token has run out or was revoked.");
const wrongCode = () => new Refusal(400, "CodeMismatchException", "Invalid code received for user");

/** What the service tells about each challenge. */
const parametersOf = ({ email, mobile }: Account): Record<string, Record<string, string>> => ({
  SMS_MFA: { CODE_DELIVERY_DELIVERY_MEDIUM: "SMS", CODE_DELIVERY_DESTINATION: `***${mobile.slice(-4)}` },
  NEW_PASSWORD_REQUIRED: { userAttributes: JSON.stringify({ email }), requiredAttributes: "[]" },
});

/** The operations of the identity service, as its client library calls them. */
export function identityRoutes(home: SimulatedHome): Routes {
  /** What proves the password, by the secret that went out with the question for it. */
  const questions = new Map<string, { account: Account; key: Buffer }>();
  /** Who is asked for a code, by the session of the sign-in. */
  const waiting = new Map<string, Account>();
  /** When a sign-in ended, by its id, or all sign-ins of an account, by the account's. */
  const endings = new Map<string, number>();

  const hasEnded = ({ sub, origin_jti = "", signedInAt = 0 }: Claims) =>
    signedInAt <= Math.max(endings.get(sub) ?? 0, endings.get(origin_jti) ?? 0);

  const findAccount = (username = "") =>
    home.accounts.find(({ id, email }) => id === username || email === username.toLowerCase());

  function holderOf(accessToken?: string): Account {
    const account = home.accountOf("access", accessToken);
    if (!account) throw badToken();
    return account;
  }

  function issueTokens({ sub, origin_jti, signedInAt }: Claims) {
    const claims = { sub, origin_jti, signedInAt };
    const account = findAccount(sub);
    const identity = {
      ...claims,
      email: account?.email,
      "cognito:username": sub,
      "custom:environment": "local",
      ...(account?.isVerifying && { email_verified: true, phone_number_verified: account.mobile !== "" }),
    };
    return {
      IdToken: createToken("id", identity),
      AccessToken: createToken("access", claims),
      ExpiresIn: TOKEN_SECONDS,
      TokenType: "Bearer",
    };
  }

  function openSession({ id }: Account) {
    const claims = { sub: id, origin_jti: randomUUID(), signedInAt: Date.now() };
    const RefreshToken = createToken("refresh", claims, YEAR);
    return { AuthenticationResult: { ...issueTokens(claims), RefreshToken } };
  }

  function ask(account: Account, ChallengeName: string, parameters?: Record<string, string>) {
    const Session = randomUUID();
    waiting.set(Session, account);
    const ChallengeParameters = { ...parametersOf(account)[ChallengeName], ...parameters };
    return { ChallengeName, Session, ChallengeParameters };
  }

  function askForPassword({ USERNAME, SRP_A = "0" }: Record<string, string>) {
    const account = findAccount(USERNAME);
    const agreement = account && agreeOnKey(POOL_NAME + account.id, account.password, BigInt(`0x${SRP_A}`));
    if (!agreement) throw wrongPassword();
    const secret = randomBytes(32).toString("base64");
    questions.set(secret, { account, key: agreement.key });
    return {
      ChallengeName: "PASSWORD_VERIFIER",
      ChallengeParameters: {
        USER_ID_FOR_SRP: account.id,
        SALT: agreement.salt,
        SRP_B: agreement.ownNumber,
        SECRET_BLOCK: secret,
      },
    };
  }

  /** A sign-in with the right password is complete, unless the account or a fault asks for more. */
  function admit(account: Account, challenge: Challenge | undefined = account.challenge) {
    if (challenge === "EMAIL_CODE") throw notAuthorized("Unable to login because of security reasons.");
    return challenge ? ask(account, challenge) : openSession(account);
  }

  function checkPassword(answers: Record<string, string>) {
    const { PASSWORD_CLAIM_SECRET_BLOCK: secret = "", TIMESTAMP = "" } = answers;
    const question = questions.get(secret);
    questions.delete(secret);
    if (!question) throw wrongPassword();
    const { account, key } = question;
    const proof = createHmac("sha256", key)
      .update(POOL_NAME + account.id)
      .update(secret, "base64")
      .update(TIMESTAMP);
    if (answers.PASSWORD_CLAIM_SIGNATURE !== proof.digest("base64")) throw wrongPassword();
    return admit(account, home.takeFault("identity", "SignIn")?.challenge);
  }

  function checkCode(session = "", answers: Record<string, string>) {
    const account = waiting.get(session);
    if (!account) throw notAuthorized("Invalid session for the user.");
    const code = answers.ANSWER ?? answers.SMS_MFA_CODE ?? answers.SOFTWARE_TOKEN_MFA_CODE;
    if (code !== CODE) throw wrongCode();
    waiting.delete(session);
    return openSession(account);
  }

  function sendEmailCode({ USERNAME }: Record<string, string>) {
    const account = findAccount(USERNAME);
    if (!account) throw wrongPassword();
    const refusal = home.takeFault("identity", "EmailCode")?.refuse;
    return ask(account, "CUSTOM_CHALLENGE", refusal ? { error: String(refusal) } : {});
  }

  function refresh({ REFRESH_TOKEN }: Record<string, string>) {
    const claims = readToken("refresh", REFRESH_TOKEN);
    if (!claims || hasEnded(claims)) throw badToken();
    return { AuthenticationResult: issueTokens(claims) };
  }

  const flows: Record<string, (parameters: Record<string, string>) => unknown> = {
    USER_SRP_AUTH: askForPassword,
    CUSTOM_AUTH: sendEmailCode,
    REFRESH_TOKEN_AUTH: refresh,
  };

  const operations: Record<string, (request: IdentityRequest) => unknown> = {
    InitiateAuth({ AuthFlow = "", AuthParameters = {} }) {
      const flow = flows[AuthFlow];
      if (!flow) throw new Refusal(400, "InvalidParameterException");
      return flow(AuthParameters);
    },
    RespondToAuthChallenge: ({ ChallengeName, ChallengeResponses = {}, Session }) =>
      ChallengeName === "PASSWORD_VERIFIER"
        ? checkPassword(ChallengeResponses)
        : checkCode(Session, ChallengeResponses),
    GetUser({ AccessToken }) {
      const { id, email, challenge } = holderOf(AccessToken);
      const hasFactor = challenge === "SMS_MFA" || challenge === "SOFTWARE_TOKEN_MFA";
      return {
        Username: id,
        UserAttributes: [{ Name: "email", Value: email }],
        ...(hasFactor && { PreferredMfaSetting: challenge, UserMFASettingList: [challenge] }),
      };
    },
    RevokeToken({ Token }) {
      const signIn = readToken("refresh", Token)?.origin_jti;
      if (signIn) endings.set(signIn, Date.now());
    },
    GlobalSignOut({ AccessToken }) {
      endings.set(holderOf(AccessToken).id, Date.now());
    },
  };
  return Object.fromEntries(
    Object.entries(operations).map(([name, run]) => [
      name,
      ({ body }) => run((body ?? {}) as IdentityRequest),
    ]),
  );
}
