import { createHash, getDiffieHellman, hkdfSync, randomBytes } from "node:crypto";
import { modularPower } from "@/api/identity/modular-power";

// The identity service's form of the Secure Remote Password protocol (RFC 5054): the password itself never travels.
const PRIME = BigInt(`0x${getDiffieHellman("modp15").getPrime("hex")}`);
const GENERATOR = 2n;

/** The bytes of a positive number, with a leading zero where it would read as a negative one. */
function toBytes(value: bigint): Buffer {
  const hex = value.toString(16);
  const even = hex.length % 2 ? `0${hex}` : hex;
  return Buffer.from(/^[89a-f]/.test(even) ? `00${even}` : even, "hex");
}

const toNumber = (bytes: Buffer) => BigInt(`0x${bytes.toString("hex")}`);

function hash(...parts: (bigint | Buffer)[]): bigint {
  const sum = createHash("sha256");
  for (const part of parts) sum.update(typeof part === "bigint" ? toBytes(part) : part);
  return toNumber(sum.digest());
}

const power = (base: bigint, exponent: bigint) => modularPower(base, exponent, PRIME);

const MULTIPLIER = hash(PRIME, GENERATOR);

/** What the service keeps in place of a password. It tells whether somebody knows the password, but not the password. */
export interface Verifier {
  salt: bigint;
  value: bigint;
}

export function createVerifier(username: string, password: string): Verifier {
  const salt = toNumber(randomBytes(16));
  const login = createHash("sha256").update(`${username}:${password}`).digest();
  return { salt, value: power(GENERATOR, hash(salt, login)) };
}

/** The verifier that a phone has made for a password of its own. */
export const readVerifier = (salt: string, value: string): Verifier => ({
  salt: toNumber(Buffer.from(salt, "base64")),
  value: toNumber(Buffer.from(value, "base64")),
});

/**
 * Answers the phone's public number with the service's own. Whoever knows the password computes the same key from
 * both. Nothing for a number that would give the key away.
 */
export function agreeOnKey({ salt, value: verifier }: Verifier, phoneNumber: bigint) {
  if (phoneNumber % PRIME === 0n) return undefined;
  const secret = toNumber(randomBytes(32));
  const ownNumber = (MULTIPLIER * verifier + power(GENERATOR, secret)) % PRIME;
  const scrambler = hash(phoneNumber, ownNumber);
  const shared = power(phoneNumber * power(verifier, scrambler), secret);
  const key = hkdfSync("sha256", toBytes(shared), toBytes(scrambler), "Caldera Derived Key", 16);
  return { salt: salt.toString(16), ownNumber: ownNumber.toString(16), key: Buffer.from(key) };
}
