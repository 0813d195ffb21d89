/*
 * Answers requests about a home's heating costs, targets, notifications, insights and carbon
 * savings, and lets a control route change what these rest on. Session routes find the home by
 * account, then read or write the ledger that HeatingCosts keeps for it; amounts come in as pounds
 * and are kept as pence. The tariff routes are mixed in and share their prices with the cost
 * calculations. The live function has to be called again and again, as that is what notices a
 * budget that has been passed.
 */
import { DateTime } from "luxon";
import type { Account, Home } from "../first-state";
import { type HomeRequest, Refusal, type Routes } from "../router";
import type { SessionRoutes } from "../session";
import type { SimulatedHome } from "../simulated-home";
import { describeCarbon } from "./carbon";
import { HeatingCosts } from "./costs";
import { energyTariffs } from "./tariffs";

const KEY = "simulated-home";

interface CostControl {
  homeId?: string;
  /** Why there is no forecast; null ends that. */
  failure?: string | null;
  emptyAnswers?: number;
  coldWeather?: boolean;
  insights?: string[];
  /** What this month has cost so far, in pounds. */
  spend?: number;
}

/** The services that tell what heating costs, and how it would cost less. */
export function heatingCosts(simulated: SimulatedHome) {
  // One instance serves both the routes and the costs. A second one would keep its own prices, and
  // a tariff put by a user would not reach the forecasts.
  const tariffs = energyTariffs(simulated);
  const costs = new HeatingCosts(simulated, tariffs);

  // Finds the home that a request names, or refuses. Guests may read but not write, so a route
  // that changes something has to pass true for isWrite.
  function findHome(account: Account, { params, headers }: HomeRequest, isWrite = false): Home {
    if (headers["x-api-key"] !== KEY) throw new Refusal(403, "FORBIDDEN");
    const home = simulated.homeOf(account, params.homeId ?? null);
    if (!home || (isWrite && account.homes[home.id] === "GUEST")) throw new Refusal(403, "NOT_AUTHORIZED");
    return home;
  }

  function readMonths({ query }: HomeRequest): [from: string, to: string] {
    const [from = "", to = ""] = ["fromMonth", "toMonth"].map((name) => query.get(name) ?? "");
    // A missing month has become an empty string and fails here too. The fixed width matters
    // beyond this check, as months are later compared as text.
    if (!/^\d{4}-\d\d$/.test(from) || !/^\d{4}-\d\d$/.test(to)) throw new Refusal(400, "MALFORMED_REQUEST");
    return [from, to];
  }

  const session: SessionRoutes = {
    ...tariffs.routes,

    "GET /heating-costs/usage/:homeId": (account, request) =>
      costs.answerUsage(findHome(account, request), ...readMonths(request)),

    "GET /heating-costs/targets/:homeId"(account, request) {
      const { savingPercentage } = costs.ledgerOf(findHome(account, request));
      return { savingPercentage };
    },
    "PUT /heating-costs/targets/:homeId"(account, request) {
      const home = findHome(account, request, true);
      const [from, to] = readMonths(request);
      const ledger = costs.ledgerOf(home);
      const { budget, savingPercentage } = (request.body ?? {}) as {
        budget?: { month: string; spendPounds: number };
        savingPercentage?: number;
      };
      // A budget wins when both are given; a negative one falls through to the percentage. It is
      // kept under the month it names, while the months in the query select what is answered. 200
      // pounds become 20,000 pence.
      if (budget && budget.spendPounds >= 0) {
        ledger.budgets[budget.month] = budget.spendPounds * 100;
      } else if (savingPercentage !== undefined && savingPercentage >= 0 && savingPercentage <= 100) {
        ledger.savingPercentage = savingPercentage;
        // Budgets that somebody has set give way to the new target.
        for (const month of Object.keys(ledger.budgets)) {
          // A budget left here would hide the new target, because describeMonth prefers it to the
          // percentage. Budgets outside the asked months stay.
          if (month >= from && month <= to) delete ledger.budgets[month];
        }
      } else throw new Refusal(400, "MALFORMED_REQUEST");
      return { savingPercentage: ledger.savingPercentage, usage: costs.describeMonths(home, from, to) };
    },

    "GET /heating-costs/costs/:homeId"(account, request) {
      const home = findHome(account, request);
      const { query } = request;
      const zone = home.location.timeZone;
      const unit = query.get("unit") === "Month" ? "month" : "day";
      // Read in the home's own zone, so that a plain date means midnight there.
      const [from, to] = ["from", "to"].map((name) => DateTime.fromISO(query.get(name) ?? "", { zone }));
      if (!from?.isValid || !to?.isValid) throw new Refusal(400, "MALFORMED_REQUEST");
      const actual: Record<string, { spendPence: number }> = {};
      // By months, the period grows to whole ones: from 10 to 20 October covers all of October.
      // Days that aren't over, or from before the home was in use, are left out by daysBetween.
      for (const [day, pence] of costs.daysBetween(home, from.startOf(unit), to.endOf(unit))) {
        const key = day.toFormat(unit === "month" ? "yyyy-MM" : "yyyy-MM-dd");
        // Days of the same month add up under one key; by days, a key gets a single value.
        actual[key] = { spendPence: (actual[key]?.spendPence ?? 0) + pence };
      }
      return { actual };
    },

    "GET /heating-costs/notifications/:homeId": (account, request) =>
      costs.ledgerOf(findHome(account, request)).notifications,
    "PUT /heating-costs/notifications/:homeId"(account, request) {
      const ledger = costs.ledgerOf(findHome(account, request, true));
      const given = request.body as typeof ledger.notifications | undefined;
      if (typeof given?.enabled !== "boolean" || !given.preferences)
        throw new Refusal(400, "MALFORMED_REQUEST");
      // Replaces all the preferences and merges nothing, so a kind that is left out no longer gets
      // a push.
      ledger.notifications = given;
      return given;
    },

    "GET /account/carbon-savings/home/:homeId"(account, request) {
      const home = findHome(account, request);
      // A home without a gas tariff passes 0, for which describeCarbon tells no saving.
      return describeCarbon(costs, home, tariffs.gasPriceOf(home)?.perKwh ?? 0);
    },

    "GET /insights/home/:homeId": (account, request) => ({
      insights: costs.ledgerOf(findHome(account, request)).insights.map((type) => ({ type })),
    }),
  };

  const routes: Routes = {
    /** Changes what the services know of a home's costs. */
    "POST /control/costs"({ body }) {
      const { homeId, failure, emptyAnswers, coldWeather, insights, spend } = (body ?? {}) as CostControl;
      const home = simulated.homes.find(({ id }) => id === homeId);
      if (!home) throw new Refusal(404, "NOT_FOUND", `There is no home ${homeId}`);
      const ledger = costs.ledgerOf(home);
      // Left out, the failure stays as it is; null becomes undefined and lets forecasts through
      // again.
      if (failure !== undefined) ledger.failure = failure ?? undefined;
      if (emptyAnswers !== undefined) ledger.emptyAnswers = emptyAnswers;
      if (coldWeather !== undefined) ledger.isCold = coldWeather;
      // An empty list counts as given and clears the insights.
      if (insights) ledger.insights = insights;
      // This is the month's new total and not an addition. setSpend books the difference from what
      // was spent so far as an extra.
      if (spend !== undefined) costs.setSpend(home, spend * 100);
    },
  };

  return {
    session,
    routes,
    // The arrow function keeps the method bound to its object. Frequent calls cost little, since a
    // home is judged again only when its day, budgets, extras, target or price has changed.
    live: () => costs.followBudgets(),
    findElectricTariff: tariffs.findElectricTariff,
  };
}
