/*
 * Answers the requests by which an account links its energy supplier, registers a bridge and sets
 * a budget. Each handler passes checkHome before anything is changed. Malformed and forbidden
 * requests end in a thrown Refusal, while outcomes of linking that the user can act on are
 * returned as an Answer with a reason.
 */
import type { Account } from "../first-state";
import { Answer, type HomeRequest, Refusal } from "../router";
import type { SessionRoutes } from "../session";
import type { SimulatedHome } from "../simulated-home";
import type { smartMeters } from "./meters";
import type { energySupplier } from "./supplier";

const KEY = "simulated-home";

/** What the account service does for energy displays. */
export function energyDisplayRoutes(
  simulated: SimulatedHome,
  meters: ReturnType<typeof smartMeters>,
  supplier: ReturnType<typeof energySupplier>,
): SessionRoutes {
  /** Guests change nothing. */
  function checkHome(account: Account, { headers }: HomeRequest, homeId = ""): void {
    // A wrong key, a home that isn't the account's and a guest all get the same 403, so the answer
    // doesn't tell them apart.
    const home = simulated.homeOf(account, homeId);
    if (headers["x-api-key"] !== KEY || !home || account.homes[homeId] === "GUEST") {
      throw new Refusal(403, "NOT_AUTHORIZED");
    }
  }
  const refuse = (status: number, body: object) => new Answer(body, {}, status);

  return {
    "POST /account/cad/account-linking"(account, request) {
      const { provider, home, tandc } = (request.body ?? {}) as {
        provider?: { name?: string; accessToken?: string; address?: string };
        home?: string;
        tandc?: number;
      };
      checkHome(account, request, home);
      if (provider?.name !== "KELVANE_ENERGY" || tandc !== 4) throw new Refusal(400, "MALFORMED_REQUEST");
      const addresses = supplier.addressesOf(provider.accessToken ?? "");
      if (!addresses) return refuse(401, { reason: "INVALID_TOKEN" });
      if (addresses.length === 0) return refuse(409, { reason: "NO_SMART_METER" });
      // A single address needs no choice. With two addresses and none named, the 409 carries the
      // list, and a second request can name one of its uuids.
      const isChosen = addresses.length === 1 || addresses.some(({ uuid }) => uuid === provider.address);
      return isChosen ? {} : refuse(409, { reason: "MULTIPLE_ADDRESSES", addresses });
    },

    "POST /account/cad/register"(account, request) {
      const { home = "" } = (request.body ?? {}) as { home?: string };
      checkHome(account, request, home);
      return simulated.bridges.register(home);
    },

    "POST /account/cad/budget"(account, request) {
      const {
        uuid = "",
        gas,
        electricity,
      } = (request.body ?? {}) as {
        uuid?: string;
        gas?: { cost?: unknown };
        electricity?: { cost?: unknown };
      };
      // The body names no home, so the meter is looked up first and the home it belongs to is
      // checked.
      const meter = meters.findMeter(uuid);
      checkHome(account, request, meter.homeId);
      const { cost } = gas ?? electricity ?? {};
      // Written as a negation so that NaN is refused too; a budget of 0 is allowed.
      if (typeof cost !== "number" || !(cost >= 0)) throw new Refusal(400, "MALFORMED_REQUEST");
      // Gas wins when both are given, in step with the cost read above.
      meters.setBudget(meter, gas ? "gas" : "electricity", cost);
    },
  };
}
