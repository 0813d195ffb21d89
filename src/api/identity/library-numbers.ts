import { modularPower } from "./modular-power";

/** A number as the identity library holds it. */
interface LibraryNumber {
  toString: (radix: number) => string;
  modPow: (
    exponent: LibraryNumber,
    modulus: LibraryNumber,
    done: (error: unknown, power: LibraryNumber) => void,
  ) => LibraryNumber;
}

interface NumberClass {
  new (text: string, radix: number): LibraryNumber;
  prototype: LibraryNumber;
}

/** The library doesn't export the class of its numbers. This makes one. */
export interface WithHelper {
  AuthenticationHelper: { prototype: { generateRandomSmallA: () => { constructor: NumberClass } } };
}

function toBigInt(number: LibraryNumber): bigint {
  const text = number.toString(16);
  return text.startsWith("-") ? -BigInt(`0x${text.slice(1)}`) : BigInt(`0x${text}`);
}

/** Each sign-in needs three powers of very large numbers. The library's own maths takes seconds for them on a slow phone. */
export function computePowersFast(library: object): void {
  const { AuthenticationHelper } = library as WithHelper;
  const Numbers = AuthenticationHelper.prototype.generateRandomSmallA().constructor;
  Numbers.prototype.modPow = function (exponent, modulus, done) {
    const power = modularPower(toBigInt(this), toBigInt(exponent), toBigInt(modulus));
    const result = new Numbers(power.toString(16), 16);
    done(null, result);
    return result;
  };
}
