import { inspect } from "node:util";
import { expect, it } from "vitest";
import { maskSecrets } from "./mask";
import { Secret } from "./secret";

it("shows a secret to nobody who doesn't ask for it", () => {
  const account = { name: "Ann", wifi: new Secret("open sesame") };
  const views = [
    `${account.wifi}`,
    JSON.stringify(account),
    inspect(account, { showHidden: true, depth: 9 }),
    JSON.stringify(structuredClone(account)),
    JSON.stringify(maskSecrets(account)),
  ];
  expect(views.join()).not.toContain("sesame");
  expect(JSON.parse(views[1] ?? "")).toEqual({ name: "Ann" });
  expect(maskSecrets(account)).toEqual({ name: "Ann", wifi: "***" });
  expect(account.wifi.reveal()).toBe("open sesame");
  expect(account.wifi.equals(new Secret("open sesame"))).toBe(true);
});
