import { createHmac, randomBytes, randomUUID } from "node:crypto";
import { type Account, CODE } from "./first-state";
import { agreeOnKey, createVerifier, type Verifier } from "./password-proof";
import { Refusal, type Routes } from "./router";
import type { SimulatedHome } from "./simulated-home";
import { type Claims, createToken, readToken, TOKEN_SECONDS } from "./tokens";
import { type PhoneRequest, phoneOf, phoneTrust } from "./trusted-phones";

const POOL_NAME = "SimulatedHome";
const YEAR = 365 * 24 * 60 * 60;

/** What the operations read of their requests. */
interface IdentityRequest extends PhoneRequest {
  AuthFlow?: string;
  AuthParameters?: Record<string, string>;
  ChallengeName?: string;
  ChallengeResponses?: Record<string, string>;
  Session?: string;
  Token?: string;
}

type Answers = Record<string, string>;

/** An open question for a password: that of a user, or that of a trusted phone. */
interface Question {
  account: Account;
  /** What the proof begins with. */
  owner: string;
  key: Buffer;
}

const isSecondFactor = (challenge?: string) => challenge === "SMS_MFA" || challenge === "SOFTWARE_TOKEN_MFA";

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
  /** By the secret that went out with each. */
  const questions = new Map<string, Question>();
  /** Who is asked for more than the password, by the session of the sign-in. */
  const waiting = new Map<string, Account>();
  /** When a sign-in ended, by its id, or all sign-ins of an account or a trusted phone, by theirs. */
  const endings = new Map<string, number>();

  const hasEnded = ({ sub, origin_jti = "", device_key = "", signedInAt = 0 }: Claims) =>
    [sub, origin_jti, device_key].some((id) => signedInAt <= (endings.get(id) ?? 0));

  const findAccount = (name = "") =>
    home.accounts.find(
      ({ id, username = id, email }) =>
        id === name || [username.toLowerCase(), email].includes(name.toLowerCase()),
    );

  function holderOf(accessToken?: string): Account {
    const account = home.accountOf("access", accessToken);
    if (!account) throw badToken();
    return account;
  }

  const trust = phoneTrust({
    holderOf,
    endSessions: (phoneKey) => endings.set(phoneKey, Date.now()),
    now: home.clock.now,
  });

  function issueTokens({ sub, origin_jti, device_key, signedInAt }: Claims) {
    const claims = { sub, origin_jti, device_key, signedInAt };
    const account = findAccount(sub);
    const identity = {
      ...claims,
      email: account?.email,
      "cognito:username": sub,
      "custom:environment": "local",
      ...(account?.isVerifying && { email_verified: true, phone_number_verified: account.isMobileProved }),
    };
    return {
      IdToken: createToken("id", identity),
      AccessToken: createToken("access", claims),
      ExpiresIn: TOKEN_SECONDS,
      TokenType: "Bearer",
    };
  }

  function openSession({ id }: Account, device_key?: string) {
    const claims = { sub: id, origin_jti: randomUUID(), device_key, signedInAt: Date.now() };
    const RefreshToken = createToken("refresh", claims, YEAR);
    return { AuthenticationResult: { ...issueTokens(claims), RefreshToken } };
  }

  function ask(account: Account, ChallengeName: string, parameters?: Record<string, string>) {
    const Session = randomUUID();
    waiting.set(Session, account);
    const ChallengeParameters = { ...parametersOf(account)[ChallengeName], ...parameters };
    return { ChallengeName, Session, ChallengeParameters };
  }

  function askForProof(account: Account, owner: string, verifier: Verifier, { SRP_A = "0" }: Answers) {
    const agreement = agreeOnKey(verifier, BigInt(`0x${SRP_A}`));
    if (!agreement) throw wrongPassword();
    const secret = randomBytes(32).toString("base64");
    questions.set(secret, { account, owner, key: agreement.key });
    return { SALT: agreement.salt, SRP_B: agreement.ownNumber, SECRET_BLOCK: secret };
  }

  function askForPassword(parameters: Answers) {
    const account = findAccount(parameters.USERNAME);
    if (!account) throw wrongPassword();
    const owner = POOL_NAME + account.id;
    const question = askForProof(account, owner, createVerifier(owner, account.password), parameters);
    return {
      ChallengeName: "PASSWORD_VERIFIER",
      ChallengeParameters: { ...question, USER_ID_FOR_SRP: account.id },
    };
  }

  /** Whose password the answers prove. */
  function checkProof(answers: Answers): Account {
    const { PASSWORD_CLAIM_SECRET_BLOCK: secret = "", TIMESTAMP = "" } = answers;
    const question = questions.get(secret);
    questions.delete(secret);
    if (!question) throw wrongPassword();
    const { account, owner, key } = question;
    const proof = createHmac("sha256", key).update(owner).update(secret, "base64").update(TIMESTAMP);
    if (answers.PASSWORD_CLAIM_SIGNATURE !== proof.digest("base64")) throw wrongPassword();
    return account;
  }

  /** A sign-in with the right password is complete, unless the account or a fault asks for more. */
  function admit(account: Account, isPhoneTrusted: boolean, challenge = account.challenge) {
    if (challenge === "EMAIL_CODE") throw notAuthorized("Unable to login because of security reasons.");
    if (!challenge) return openSession(account);
    return ask(account, isPhoneTrusted && isSecondFactor(challenge) ? "DEVICE_SRP_AUTH" : challenge);
  }

  function checkPassword(answers: Answers) {
    const { PASSWORD_CLAIM_SECRET_BLOCK: secret = "", DEVICE_KEY } = answers;
    const question = questions.get(secret);
    // A phone that was forgotten answers the same question again, without its key.
    if (question && DEVICE_KEY) phoneOf(question.account, DEVICE_KEY);
    const account = checkProof(answers);
    return admit(account, Boolean(DEVICE_KEY), home.takeFault("identity", "SignIn")?.challenge);
  }

  function askedFor(session = ""): Account {
    const account = waiting.get(session);
    if (!account) throw notAuthorized("Invalid session for the user.");
    return account;
  }

  function checkCode(answers: Answers, session?: string, challenge?: string) {
    const account = askedFor(session);
    const code = answers.ANSWER ?? answers.SMS_MFA_CODE ?? answers.SOFTWARE_TOKEN_MFA_CODE;
    if (code !== CODE) throw wrongCode();
    waiting.delete(session ?? "");
    if (!isSecondFactor(challenge)) return openSession(account);
    const NewDeviceMetadata = trust.invite(account);
    const { AuthenticationResult } = openSession(account, NewDeviceMetadata.DeviceKey);
    return { AuthenticationResult: { ...AuthenticationResult, NewDeviceMetadata } };
  }

  function askPhone(answers: Answers, session?: string) {
    const account = askedFor(session);
    const { key, groupKey, verifier } = phoneOf(account, answers.DEVICE_KEY);
    const question = askForProof(account, groupKey + key, verifier, answers);
    return {
      ChallengeName: "DEVICE_PASSWORD_VERIFIER",
      Session: session,
      ChallengeParameters: { ...question, USERNAME: account.id, DEVICE_KEY: key },
    };
  }

  function checkPhone(answers: Answers, session = "") {
    const account = checkProof(answers);
    if (askedFor(session) !== account) throw wrongPassword();
    waiting.delete(session);
    const phone = phoneOf(account, answers.DEVICE_KEY);
    trust.noteSignIn(phone);
    return openSession(account, phone.key);
  }

  function sendEmailCode({ USERNAME }: Answers) {
    const account = findAccount(USERNAME);
    if (!account) throw wrongPassword();
    const refusal = home.takeFault("identity", "EmailCode")?.refuse;
    return ask(account, "CUSTOM_CHALLENGE", refusal ? { error: String(refusal) } : {});
  }

  function refresh({ REFRESH_TOKEN, DEVICE_KEY }: Answers) {
    const claims = readToken("refresh", REFRESH_TOKEN);
    if (!claims || hasEnded(claims)) throw badToken();
    // The token is good on the phone alone for which it was made.
    if (claims.device_key && claims.device_key !== DEVICE_KEY) throw badToken();
    return { AuthenticationResult: issueTokens(claims) };
  }

  const flows: Record<string, (parameters: Answers) => unknown> = {
    USER_SRP_AUTH: askForPassword,
    CUSTOM_AUTH: sendEmailCode,
    REFRESH_TOKEN_AUTH: refresh,
  };

  const checks: Record<string, (answers: Answers, session?: string) => unknown> = {
    PASSWORD_VERIFIER: checkPassword,
    DEVICE_SRP_AUTH: askPhone,
    DEVICE_PASSWORD_VERIFIER: checkPhone,
  };

  const operations: Record<string, (request: IdentityRequest) => unknown> = {
    InitiateAuth({ AuthFlow = "", AuthParameters = {} }) {
      const flow = flows[AuthFlow];
      if (!flow) throw new Refusal(400, "InvalidParameterException");
      return flow(AuthParameters);
    },
    RespondToAuthChallenge: ({ ChallengeName = "", ChallengeResponses = {}, Session }) =>
      (checks[ChallengeName] ?? checkCode)(ChallengeResponses, Session, ChallengeName),
    ...trust.operations,
    GetUser({ AccessToken }) {
      const { id, email, challenge } = holderOf(AccessToken);
      return {
        Username: id,
        UserAttributes: [{ Name: "email", Value: email }],
        ...(isSecondFactor(challenge) && { PreferredMfaSetting: challenge, UserMFASettingList: [challenge] }),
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
