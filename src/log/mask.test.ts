import { expect, it } from "vitest";
import { maskSecrets } from "./mask";

const token = "eyJhbGciOiJIUzI1NiJ9.eyJzdWIiOiIxIn0.c2ln";

it.each([
  [
    { username: "a", password: "b" },
    { username: "a", password: "***" },
  ],
  [{ headers: { Authorization: `Bearer ${token}` } }, { headers: { Authorization: "***" } }],
  [[`wss://hub/mqtt?permissionjwt=${token}&x=1`], ["wss://hub/mqtt?permissionjwt=***&x=1"]],
  ["https://store/a.jpg?X-Amz-Signature=0f1e&x=1", "https://store/a.jpg?X-Amz-Signature=***&x=1"],
  ["https://offers/browser?client_key=0f1e&x=1", "https://offers/browser?client_key=***&x=1"],
  [`failed with ${token}`, "failed with ***"],
  [{ user: { pin: "1234", pins: ["1"] } }, { user: { pin: "***", pins: "***" } }],
  [{ password: "" }, { password: "" }],
  [
    { homeLocation: { accuracy: 5 }, place: { latitude: 51.5, longitude: -0.1 } },
    { homeLocation: "***", place: { latitude: "***", longitude: "***" } },
  ],
  [
    { code: "123456", error: { code: "NotAuthorizedException" } },
    { code: "***", error: { code: "NotAuthorizedException" } },
  ],
  [
    { attribute: "setupCode", value: "123-45-678" },
    { attribute: "setupCode", value: "***" },
  ],
  [
    { currentNetworkPassword: "a", pw: "b" },
    { currentNetworkPassword: "***", pw: "***" },
  ],
  [{ code: "HUB-4K2" }, { code: "***" }],
  [
    { attribute: "networkKey", value: "0f" },
    { attribute: "networkKey", value: "***" },
  ],
  [
    { wifi: { ssid: "Elm", psk: "a", passphrase: "b" } },
    { wifi: { ssid: "Elm", psk: "***", passphrase: "***" } },
  ],
  [
    { key: "CognitoIdentityServiceProvider.app.a.b@c.com.idToken" },
    { key: "CognitoIdentityServiceProvider.app.***.idToken" },
  ],
  [
    { isHue: true, username: "a" },
    { isHue: true, username: "***" },
  ],
])("masks the secrets of %o", (value, expected) => {
  expect(maskSecrets(value)).toEqual(expected);
});

it("masks what an error carries, and bears a value that holds itself", () => {
  const error: Error & { self?: unknown; token?: string } = new Error(`no ${token}`);
  error.self = error;
  error.token = "abc";
  expect(maskSecrets(error)).toMatchObject({ message: "no ***", token: "***" });
});
