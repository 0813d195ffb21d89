import { maskSecrets } from "@/log/mask";

/** Fields whose values no log may hold. */
export const MASKED_FIELDS: readonly string[] = [
  ...["username", "password", "email", "token", "refreshToken", "accessToken", "jwtToken", "idToken"],
  ...["oldPassword", "secret", "salesforceToken", "salesforceSecret", "pin", "client_id", "client_secret"],
  ...["access_token", "signature", "mordellPushCert", "mordellPushKey", "mordellPushCa"],
  ...["mordellAdminUsername", "mordellAdminPassword", "firstName", "lastName", "address"],
  ...["addressSecondLine", "city", "country", "countryCode", "postcode", "longitude", "latitude", "mobile"],
  ...["phone", "timezone", "locale", "oneCorvelApiToken", "authorization", "dynamoDb", "lambdaClient"],
  ...["cognitoPoolId", "cognitoClientId", "X-Ostrel-Access-Token"],
];

const maskFields = (value: unknown): unknown => {
  if (Array.isArray(value)) return value.map(maskFields);
  if (typeof value !== "object" || value === null) return value;
  const entries = Object.entries(value);
  return Object.fromEntries(
    entries.map(([name, inner]) => [name, MASKED_FIELDS.includes(name) ? "***" : maskFields(inner)]),
  );
};

/** Tells whoever runs this of a failure. */
export function logError(text: string, details: unknown): void {
  // biome-ignore lint/suspicious/noConsole: it also runs outside of the app, which has logs of its own
  console.error(text, maskSecrets(maskFields(details)));
}
