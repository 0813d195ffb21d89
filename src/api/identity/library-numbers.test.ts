import { getDiffieHellman } from "node:crypto";
import * as library from "amazon-cognito-identity-js";
import { expect, it } from "vitest";
import { computePowersFast, type WithHelper } from "./library-numbers";

it("gives the powers of the library's numbers, also of negative ones", () => {
  computePowersFast(library);
  const { AuthenticationHelper } = library as unknown as WithHelper;
  const Numbers = AuthenticationHelper.prototype.generateRandomSmallA().constructor;
  const phone = getDiffieHellman("modp15");
  const power = phone.generateKeys("hex");
  const [prime, secret] = [phone.getPrime("hex"), phone.getPrivateKey("hex")];

  const told: unknown[] = [];
  const powerOf = (base: string, exponent: string) =>
    new Numbers(base, 16)
      .modPow(new Numbers(exponent, 16), new Numbers(prime, 16), (error, result) => told.push(error, result))
      .toString(16);
  expect(powerOf("2", secret)).toBe(power.replace(/^0+/, ""));
  expect(BigInt(`0x${powerOf("-2", "3")}`)).toBe(BigInt(`0x${prime}`) - 8n);
  expect(told).toEqual([null, expect.any(Numbers), null, expect.any(Numbers)]);
});
