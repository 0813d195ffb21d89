import { Secret } from "./secret";

const MASK = "***";
const MAX_DEPTH = 12;

const SECRET_NAMES = new Set(
  [
    "password",
    "newPassword",
    "oldPassword",
    "existingPassword",
    "pin",
    "pins",
    "pinText",
    // The PIN once more, beside a new one.
    "confirm",
    "secret",
    "apiKey",
    "clientKey",
    "x-api-key",
    "authorization",
    "x-ostrel-access-token",
    "x-jwt-token",
    "token",
    "idToken",
    "accessToken",
    "refreshToken",
    "access_token",
    "refresh_token",
    "permissionjwt",
    "payloadCode",
    "setupCode",
    "setupPayload",
    "claimCode",
    "installCode",
    "installationCode",
    "passphrase",
    "psk",
    "networkKey",
    "credential",
    "credentials",
    "wifiPassword",
    "currentNetworkPassword",
    "pw",
    "hueUsername",
  ].map((name) => name.toLowerCase()),
);

/** Where the user lives. The phone's storage may hold it, a log may not. */
const PLACE_NAMES = new Set(["homelocation", "latitude", "longitude"]);

/** A code that was mailed to the user, or stands on a hub. Errors have codes too, which say what went wrong. */
const SECRET_CODE = /^(?=.*\d)[A-Z\d-]{4,}$/i;
const JSON_WEB_TOKEN = /\beyJ[\w-]+\.[\w-]+(\.[\w-]*)?/g;
/** Whoever has a signed address sees the picture or recording behind it. */
const SECRET_IN_QUERY =
  /([?&](?:permissionjwt|client_key|token|code|password|access_token|id_token|(?:x-amz-)?signature)=)[^&#\s"]+/gi;

/** The identity client names its stored values after the user, mostly by e-mail address. */
const USER_IN_STORAGE_KEY = /(CognitoIdentityServiceProvider\.[^.\s]+)\.\S+\.(\w+)/g;

function maskText(text: string): string {
  return text
    .replace(JSON_WEB_TOKEN, MASK)
    .replace(SECRET_IN_QUERY, `$1${MASK}`)
    .replace(USER_IN_STORAGE_KEY, `$1.${MASK}.$2`);
}

function isSecret(name: string, value: unknown): boolean {
  if (name === "code") return SECRET_CODE.test(String(value));
  const key = name.toLowerCase();
  return Boolean(value) && (SECRET_NAMES.has(key) || PLACE_NAMES.has(key));
}

const START_OF_TOKEN = "eyJ";

/** Whether a field must not be stored in the clear, should one get so far without the type of a secret. */
export const mustNotBeStored = (name: string, value: unknown): boolean =>
  typeof value === "string" &&
  (value.startsWith(START_OF_TOKEN) || (value !== "" && SECRET_NAMES.has(name.toLowerCase())));

type Copies = Map<object, unknown>;

/**
 * A copy of the value without its secrets: fields with a secret's name, and tokens inside of texts. Everything
 * that leaves the app for a log or a crash report goes through here.
 */
export function maskSecrets(value: unknown, depth = 0, copies: Copies = new Map()): unknown {
  if (typeof value === "string") return maskText(value);
  if (typeof value !== "object" || value === null) return value;
  if (value instanceof Secret) return MASK;
  if (depth === MAX_DEPTH) return "…";
  // Each object is copied once, however many others hold it; one that holds itself is cut off there.
  if (!copies.has(value)) {
    copies.set(value, "…");
    copies.set(value, copyOf(value, depth, copies));
  }
  return copies.get(value);
}

function copyOf(value: object, depth: number, copies: Copies): unknown {
  if (value instanceof Error) {
    const { name, message, stack = "", cause } = value;
    return maskFields(
      { name, message, stack, ...(cause !== undefined && { cause }), ...(value as object) },
      depth,
      copies,
    );
  }
  if (Array.isArray(value)) return value.map((item) => maskSecrets(item, depth + 1, copies));
  return maskFields(value instanceof Map ? Object.fromEntries(value) : value, depth, copies);
}

/** Whether the value beside the name of a node's attribute works as a key. */
const isSecretAttribute = (attribute: unknown, value: unknown) =>
  typeof attribute === "string" && (attribute === "username" ? Boolean(value) : isSecret(attribute, value));

/** Beside these, a user name is that of a light bridge, with which anybody can switch its lights. */
const BRIDGE_FIELDS = ["bridgeState", "isHue"];

function maskFields(record: object, depth: number, copies: Copies): Record<string, unknown> {
  const { attribute, value: secret } = record as { attribute?: unknown; value?: unknown };
  const isKey = isSecretAttribute(attribute, secret);
  const isOfBridge = BRIDGE_FIELDS.some((name) => name in record);
  return Object.fromEntries(
    Object.entries(record).map(([name, value]) => [
      name,
      isSecret(name, value) || (isKey && name === "value") || (isOfBridge && name === "username" && value)
        ? MASK
        : maskSecrets(value, depth + 1, copies),
    ]),
  );
}
