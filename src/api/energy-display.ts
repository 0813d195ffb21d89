import type { Secret } from "@/log/secret";
import { fetchAccountService } from "./account-service";
import { handleFetch, withFreshToken } from "./plain-request";
import { session } from "./session-access";

// What the account service does for energy displays. A refusal isn't sent again, and the callers say what it means.

const post = (path: string, body: object) => handleFetch(() => fetchAccountService("POST", path, body));

interface SupplierAccount {
  /** Of the supplier's own service. */
  accessToken: Secret;
  /** The id of the one that the user has chosen, where the account has several. */
  address?: string;
}

/** The version of the terms to which the user has agreed. */
const TERMS = 4;

/** Links the user's account at the energy supplier to the current home. */
export const linkAccountInternal = ({ accessToken, address }: SupplierAccount) =>
  post("cad/account-linking", {
    provider: { name: "KELVANE_ENERGY", accessToken: accessToken.reveal(), address },
    home: session().getCurrentHomeId(),
    tandc: TERMS,
  });
export const linkAccount = withFreshToken(linkAccountInternal);

/** Lets the current home have the bridge that has just come online in its network. */
export const registerInternal = () => post("cad/register", { home: session().getCurrentHomeId() });
export const register = withFreshToken(registerInternal);

interface Budget {
  /** Of the meter's node. */
  id: string;
  /** What the user wants to spend in a year, in pounds; 0 for no budget. */
  cost: number;
}

export const setGasCost = withFreshToken(({ id, cost }: Budget) =>
  post("cad/budget", { uuid: id, gas: { cost } }),
);
export const setElectricityCost = withFreshToken(({ id, cost }: Budget) =>
  post("cad/budget", { uuid: id, electricity: { cost } }),
);
