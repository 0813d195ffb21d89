import { DateTime } from "luxon";
import type { HeatingCostUsage, MonthCost, WireNotificationPreferences } from "@/api/heating-costs";
import type { Home } from "../first-state";
import type { SimulatedHome } from "../simulated-home";
import type { energyTariffs } from "./tariffs";

/** What the boiler takes while it burns. */
const BOILER_KW = 8;
/** People who don't care spend so much more than they need. */
const CARELESSNESS = 1.1;
const MONTH = "yyyy-MM";

/** What the services know of a home's costs, besides what its heating does. */
interface Ledger {
  savingPercentage?: number;
  /** In pence, by month. */
  budgets: Record<string, number>;
  /** What was spent beyond what the heating took, in pence, by day. */
  extras: Record<string, number>;
  /** Why there is no forecast. */
  failure?: string;
  /** So many requests find nothing yet. */
  emptyAnswers: number;
  isCold: boolean;
  insights: string[];
  notifications: WireNotificationPreferences;
  /** The month that was last found over its budget; empty for none, missing before anybody has looked. */
  overspentIn?: string;
  /** All by which that was found, as nothing else can change it. */
  judgedBy?: string;
}

const all = ["PUSH"];
const newLedger = (known: Partial<Ledger> = {}): Ledger => ({
  budgets: {},
  extras: {},
  emptyAnswers: 0,
  isCold: false,
  insights: ["HIGH_TARGET_TEMPERATURE", "NO_HEATING_SCHEDULE"],
  notifications: {
    enabled: true,
    preferences: { STATUS_CHANGE: all, END_OF_MONTH_UPDATE: all, WEEKLY_UPDATE: all },
  },
  ...known,
});

const firstLedgers: Record<string, () => Ledger> = {
  "elm-road": () => newLedger({ savingPercentage: 10 }),
  // Its first answer comes only after the user has told the price of gas.
  "harbour-view": () => newLedger({ emptyAnswers: 1 }),
  "oak-farm": () => newLedger({ failure: "LACK_OF_HEATING_HISTORY" }),
};

/** What heating costs the homes. It follows from how long their boilers burn, and from their gas tariffs. */
export class HeatingCosts {
  private readonly ledgers = new WeakMap<Home, Ledger>();

  constructor(
    private readonly simulated: SimulatedHome,
    private readonly tariffs: ReturnType<typeof energyTariffs>,
  ) {}

  ledgerOf(home: Home): Ledger {
    const ledger = this.ledgers.get(home) ?? firstLedgers[home.id]?.() ?? newLedger();
    this.ledgers.set(home, ledger);
    return ledger;
  }

  timeIn = ({ location }: Home) => DateTime.fromMillis(this.simulated.now(), { zone: location.timeZone });

  /** In whole pence, so that days add up to months. Without a tariff nobody can say. */
  spendOf(home: Home, day: DateTime, isUsual = false): number | undefined {
    const price = this.tariffs.gasPriceOf(home);
    if (!price) return undefined;
    const seconds = this.simulated.heat.burnedIn(home.id, day, isUsual).reduce((sum, hour) => sum + hour, 0);
    const extra = isUsual ? 0 : (this.ledgerOf(home).extras[day.toISODate() ?? ""] ?? 0);
    return Math.round((seconds / 3600) * BOILER_KW * price.perKwh + price.perDay + extra);
  }

  private startOf = (home: Home) => this.timeIn(home).startOf("day").minus({ months: home.monthsInUse });

  /** What was spent on each day that is over. */
  daysBetween(home: Home, from: DateTime, to: DateTime): [day: DateTime, pence: number][] {
    const days: [DateTime, number][] = [];
    const today = this.timeIn(home).startOf("day");
    const last = DateTime.min(to.startOf("day"), today.minus({ days: 1 }));
    for (
      let day = DateTime.max(from.startOf("day"), this.startOf(home));
      day <= last;
      day = day.plus({ days: 1 })
    ) {
      const pence = this.spendOf(home, day);
      if (pence !== undefined) days.push([day, pence]);
    }
    return days;
  }

  /** Lets this month have cost so much so far. The difference counts for its last day. */
  setSpend(home: Home, pence: number): void {
    const now = this.timeIn(home);
    const { extras } = this.ledgerOf(home);
    const day = now.day > 1 ? now.minus({ days: 1 }) : now;
    const spent = this.daysBetween(home, now.startOf("month"), now).reduce((sum, [, each]) => sum + each, 0);
    const key = day.toISODate() ?? "";
    extras[key] = (extras[key] ?? 0) + pence - spent;
  }

  private usualMonth = (home: Home, month: DateTime) =>
    (this.spendOf(home, month.set({ day: 15 }), true) ?? 0) * (month.daysInMonth ?? 30);

  describeMonth(home: Home, month: DateTime): MonthCost | undefined {
    const now = this.timeIn(home);
    const key = month.toFormat(MONTH);
    const { budgets, extras, savingPercentage: share, isCold } = this.ledgerOf(home);
    if (month.endOf("month") < this.startOf(home)) return undefined;
    const forecast = Math.round(this.usualMonth(home, month) * CARELESSNESS);
    const saved = share === undefined ? undefined : Math.round(forecast * (1 - share / 100));
    const described: MonthCost = {
      budgetPence: budgets[key] ?? saved,
      forecasts: { budgetPence: forecast },
    };
    if (month > now) return described;
    const days = this.daysBetween(home, month, month.endOf("month"));
    const today = extras[now.toISODate() ?? ""] ?? 0;
    const spendPence = days.reduce((sum, [, pence]) => sum + pence, month.hasSame(now, "month") ? today : 0);
    described.actual = { spendPence };
    if (!month.hasSame(now, "month")) return described;
    const daysLeft = (now.daysInMonth ?? 30) - days.length;
    const usualDay = this.usualMonth(home, month) / (month.daysInMonth ?? 30);
    described.monthEnd = { spendPence: Math.round(spendPence + daysLeft * usualDay * (isCold ? 1.3 : 1)) };
    if (isCold) described.reasons = [{ type: "cold_weather" }];
    return described;
  }

  describeMonths(home: Home, fromMonth: string, toMonth: string): Record<string, MonthCost> {
    const read = (month: string) => DateTime.fromFormat(month, MONTH, { zone: home.location.timeZone });
    const months: [string, MonthCost][] = [];
    for (let month = read(fromMonth); month <= read(toMonth); month = month.plus({ months: 1 })) {
      const described = this.describeMonth(home, month);
      if (described) months.push([month.toFormat(MONTH), described]);
    }
    return Object.fromEntries(months);
  }

  answerUsage(home: Home, fromMonth: string, toMonth: string): HeatingCostUsage {
    const ledger = this.ledgerOf(home);
    if (ledger.failure)
      return { usage: {}, forecasts: {}, failures: { TRAINING: { reason: ledger.failure } } };
    const isReady = this.tariffs.gasPriceOf(home) !== undefined && ledger.emptyAnswers === 0;
    if (!isReady) {
      if (this.tariffs.gasPriceOf(home)) ledger.emptyAnswers -= 1;
      return { usage: {}, forecasts: {}, failures: {} };
    }
    const usage = this.describeMonths(home, fromMonth, toMonth);
    const forecasts = Object.fromEntries(
      Object.entries(usage).map(([month, cost]) => [month, cost.forecasts]),
    );
    return { usage, forecasts, failures: {} };
  }

  /** Tells the users of each home once when a month has passed its budget. */
  followBudgets(): void {
    for (const home of this.simulated.homes) {
      const ledger = this.ledgerOf(home);
      if (ledger.failure || home.monthsInUse === 0) continue;
      const today = this.timeIn(home).startOf("day");
      const { budgets, extras, savingPercentage } = ledger;
      const price = this.tariffs.gasPriceOf(home);
      const judgedBy = JSON.stringify([today, budgets, extras, savingPercentage, price]);
      if (ledger.judgedBy === judgedBy) continue;
      ledger.judgedBy = judgedBy;
      const month = today.startOf("month");
      const key = month.toFormat(MONTH);
      const { actual, budgetPence } = this.describeMonth(home, month) ?? {};
      const isOver = budgetPence !== undefined && (actual?.spendPence ?? 0) > budgetPence;
      const before = ledger.overspentIn;
      ledger.overspentIn = isOver ? key : "";
      if (!isOver || before === undefined || before === key) continue;
      const { enabled, preferences } = ledger.notifications;
      if (!enabled || !preferences.STATUS_CHANGE?.includes("PUSH")) continue;
      const zone = this.simulated.graph.all(home.id).find(({ id }) => id.endsWith("-heating"));
      const users = this.simulated.accounts.filter(({ homes }) => homes[home.id]);
      this.simulated.push.sendTo(users, {
        type: "HCT_STATUS_OVER_BUDGET",
        homeId: home.id,
        pageId: "Corvel-heating-cost-tracker",
        triggeringNodeId: zone?.id,
        month: key,
        title: "Your heating has gone over budget",
        message: `${home.name} has spent more this month than you wanted.`,
      });
    }
  }
}
