import { createHmac, randomBytes, randomUUID } from "node:crypto";
import { type Account, PASSWORD } from "./first-state";
import { agreeOnKey } from "./password-proof";
import { Refusal, type Routes } from "./router";
import type { LocalHome } from "./simulated-home";
import { type Claims, createToken, readToken, TOKEN_SECONDS } from "./tokens";

const POOL_NAME = "SimulatedHome";
const YEAR = 365 * 24 * 60 * 60;

/** What the operations read of their requests. */
interface IdentityRequest {
  AuthFlow?: string;
  AuthParameters?: Record<string, string>;
  ChallengeResponses?: Record<string, string>;
  AccessToken?: string;
  Token?: string;
}

const notAuthorized = (message: string) => new Refusal(400, "NotAuthorizedException", message);
const wrongPassword = () => notAuthorized("Incorrect username or password.");
const badToken = () => notAuthorized("The token has run out or was revoked.");

/** The operations of the identity service, as its client library calls them. */
export function identityRoutes(home: LocalHome): Routes {
  /** What proves the password, by the secret that went out with the question for it. */
  const questions = new Map<string, { account: Account; key: Buffer }>();
  /** When a sign-in ended, by its id, or all sign-ins of an account, by the account's. */
  const endings = new Map<string, number>();

  const hasEnded = ({ sub, origin_jti = "", signedInAt = 0 }: Claims) =>
    signedInAt <= Math.max(endings.get(sub) ?? 0, endings.get(origin_jti) ?? 0);

  function holderOf(accessToken?: string): Account {
    const account = home.accountOf("access", accessToken);
    if (!account) throw badToken();
    return account;
  }

  function issueTokens({ sub, origin_jti, signedInAt }: Claims) {
    const claims = { sub, origin_jti, signedInAt };
    const email = home.accounts.find(({ id }) => id === sub)?.email;
    const identity = { ...claims, email, "cognito:username": sub, "custom:environment": "local" };
    return {
      IdToken: createToken("id", identity),
      AccessToken: createToken("access", claims),
      ExpiresIn: TOKEN_SECONDS,
      TokenType: "Bearer",
    };
  }

  function askForPassword({ USERNAME = "", SRP_A = "0" }: Record<string, string>) {
    const account = home.accounts.find(({ email }) => email === USERNAME.toLowerCase());
    const agreement = account && agreeOnKey(POOL_NAME + account.id, PASSWORD, BigInt(`0x${SRP_A}`));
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
    const claims = { sub: account.id, origin_jti: randomUUID(), signedInAt: Date.now() };
    return { ...issueTokens(claims), RefreshToken: createToken("refresh", claims, YEAR) };
  }

  function refresh({ REFRESH_TOKEN }: Record<string, string>) {
    const claims = readToken("refresh", REFRESH_TOKEN);
    if (!claims || hasEnded(claims)) throw badToken();
    return issueTokens(claims);
  }

  const operations: Record<string, (request: IdentityRequest) => unknown> = {
    InitiateAuth({ AuthFlow, AuthParameters = {} }) {
      if (AuthFlow === "USER_SRP_AUTH") return askForPassword(AuthParameters);
      if (AuthFlow === "REFRESH_TOKEN_AUTH") return { AuthenticationResult: refresh(AuthParameters) };
      throw new Refusal(400, "InvalidParameterException");
    },
    RespondToAuthChallenge: ({ ChallengeResponses = {} }) => ({
      AuthenticationResult: checkPassword(ChallengeResponses),
    }),
    GetUser({ AccessToken }) {
      const { id, email } = holderOf(AccessToken);
      return { Username: id, UserAttributes: [{ Name: "email", Value: email }] };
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
