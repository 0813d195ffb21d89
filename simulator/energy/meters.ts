import { DateTime } from "luxon";
import { nodeClassType } from "@/nodes/features";
import type { Node } from "@/nodes/types";
import { type Attributes, attributesOf, toReport } from "../attributes";
import { isZone } from "../heating/heat-record";
import { STATE } from "../heating/heating";
import { waterSeconds } from "../heating/water-use";
import { Refusal } from "../router";
import type { SimulatedHome } from "../simulated-home";
import { chanceOf } from "../weather/climate";

const SECOND = 1000;
const MINUTE = 60 * SECOND;
const HOUR = 60 * MINUTE;

/** What the boiler takes while it burns, in watts. */
const BOILER = 8000;
/** What the home takes in each hour of the day, in watts, besides its plugs. */
const USUAL = [
  180, 170, 160, 160, 170, 220, 480, 760, 620, 360, 320, 340, 520, 400, 320, 340, 460, 900, 1420, 1180, 820,
  640, 420, 260,
];
const PLUG = "energy_usage_measurement_device_v1.powerConsumption";
/** Longer steps mean that somebody has moved the clock, and nobody has seen what the plugs did meanwhile. */
const LONGEST_STEP = 10 * MINUTE;

const POWER = "smart_meter_v1.activePower";
const PRICE = "smart_meter_v1.activeTariffPrice";
const CHARGE = "smart_meter_v1.standingCharge";
const BUDGET = "smart_meter_v1.yearlyBudget";
const COLOURS = "smart_meter_v1.ragStatus";

/** How often a meter tells its power. */
const intervals = { electricity: 10 * SECOND, gas: 15 * MINUTE };
type Fuel = keyof typeof intervals;
const fuels = Object.keys(intervals) as Fuel[];
const fuelOf = ({ nodeType }: Node) =>
  fuels.find((fuel) => nodeType === nodeClassType(`smart.meter.${fuel}`));

interface Budget {
  /** In seconds. */
  budgetToC: number;
  /** In milliseconds. */
  budgetTargetToC?: number;
  costAmountGBP: number;
  costAmountGBPTarget?: number;
  elementValidity: string;
  lastUpdated: number;
}

/** Into what each period is cut. */
const parts = { DAY: "hour", WEEK: "day", MONTH: "day", YEAR: "month" } as const;
const isPeriod = (name: string | null): name is keyof typeof parts => name !== null && name in parts;

interface Hour {
  start: DateTime;
  /** In Wh. */
  energy: number;
  /** In hundredths of a penny, so that hours add up to days. */
  cost: number;
}

/** What the homes use of electricity and gas. Their meters tell it live, and the platform keeps it hour by hour. */
export function smartMeters(simulated: SimulatedHome) {
  /** What the plugs have used besides, in Wh, by the home and the beginning of the hour. */
  let plugUse = new Map<string, number>();
  let livedUntil = simulated.now();
  const reportedAt = new WeakMap<Node, number>();

  const timeOf = ({ homeId }: Node, time = simulated.now()) => {
    const zone = simulated.homes.find(({ id }) => id === homeId)?.location.timeZone ?? "Europe/London";
    return DateTime.fromMillis(time, { zone });
  };
  const plugPower = (homeId?: string) =>
    simulated.graph.all(homeId).reduce((sum, node) => sum + Number(attributesOf(node)[PLUG] ?? 0), 0);
  const usualPower = (time: DateTime) =>
    (USUAL[time.hour] ?? 0) * (0.85 + 0.3 * chanceOf(Math.floor(time.toMillis() / HOUR)));

  function energyIn(meter: Node, fuel: Fuel, start: DateTime, burned: readonly number[], place: number) {
    const share = Math.min(1, (simulated.now() - start.toMillis()) / HOUR);
    if (fuel === "gas") {
      const water = waterSeconds(start.hour, start.toSeconds()) * share;
      return (((burned[place] ?? 0) + water) * BOILER) / 3600;
    }
    return usualPower(start) * share + (plugUse.get(`${meter.homeId} ${start.toMillis()}`) ?? 0);
  }

  /** The hours that have begun, since the meter is there. */
  function* hoursOf(meter: Node, fuel: Fuel, from: DateTime, to: DateTime): Generator<Hour> {
    const { [PRICE]: price, [CHARGE]: charge } = attributesOf(meter);
    const begin = DateTime.max(from, timeOf(meter, meter.createdOn).startOf("day"));
    const end = Math.min(to.toMillis(), simulated.now());
    for (let day = begin.startOf("day"); day.toMillis() < end; day = day.plus({ days: 1 })) {
      const burned = fuel === "gas" ? simulated.heat.burnedIn(meter.homeId ?? "", day) : [];
      const count = Math.round(day.plus({ days: 1 }).diff(day).as("hours"));
      for (let place = 0; place < count; place += 1) {
        const start = day.plus({ hours: place });
        if (start < begin || start.toMillis() >= end) continue;
        const energy = Math.round(energyIn(meter, fuel, start, burned, place));
        // Prices are in thousandths of a penny, for a kWh and for a day.
        const cost = Math.round(((energy / 1000) * Number(price) + Number(charge) / count) / 10);
        yield { start, energy, cost };
      }
    }
  }

  function findMeter(id: string): Node {
    const meter = simulated.graph.get(id);
    if (!meter || !fuelOf(meter)) throw new Refusal(404, "NOT_FOUND");
    return meter;
  }

  /** The record of a period, in parts that begin when they do in the home. */
  function measure(meter: Node, query: URLSearchParams) {
    const fuel = fuelOf(meter);
    const period = query.get("period");
    const [from, to] = ["from", "to"].map((name) => timeOf(meter, Number(query.get(name)) * SECOND));
    if (!fuel || !isPeriod(period) || !from?.isValid || !to?.isValid) {
      throw new Refusal(400, "MALFORMED_REQUEST");
    }
    const sums = new Map<number, { energy: number; cost: number }>();
    for (const { start, energy, cost } of hoursOf(meter, fuel, from, to)) {
      const key = start.startOf(parts[period]).toSeconds();
      const sum = sums.get(key) ?? { energy: 0, cost: 0 };
      sums.set(key, { energy: sum.energy + energy, cost: sum.cost + cost });
    }
    const series = (read: (sum: { energy: number; cost: number }) => number) =>
      Object.fromEntries([...sums].map(([time, sum]) => [time, read(sum)]));
    let reading = 18_000;
    return [
      {
        id: meter.id,
        period,
        cost_gbpp: series(({ cost }) => cost / 100),
        energy_wh: series(({ energy }) => energy),
        meter_read_kwh: series(({ energy }) => {
          reading += energy / 1000;
          return Math.round(reading * 10) / 10;
        }),
      },
    ];
  }

  function powerOf(meter: Node, fuel: Fuel): number {
    if (fuel === "gas") {
      const isBurning = simulated.graph
        .all(meter.homeId)
        .some((node) => isZone(node) && attributesOf(node)[STATE] === "HEAT");
      return isBurning ? BOILER : 0;
    }
    const flicker = 0.9 + 0.2 * chanceOf(Math.floor(simulated.now() / intervals.electricity));
    return Math.round(usualPower(timeOf(meter)) * flicker + plugPower(meter.homeId));
  }

  /** In pounds. */
  function spentBetween(meter: Node, fuel: Fuel, from: DateTime, to: DateTime): number {
    let sum = 0;
    for (const { cost } of hoursOf(meter, fuel, from, to)) sum += cost;
    return sum / 10_000;
  }

  /** Whether spending keeps to the budget, of which each day has its share. */
  function judge(meter: Node, fuel: Fuel, { costAmountGBP, elementValidity }: Budget): object {
    const now = timeOf(meter);
    const lastUpdated = Math.floor(now.toSeconds());
    if (elementValidity !== "VALID" || costAmountGBP === 0) {
      return { elementValidity: "MISSING", lastUpdated };
    }
    const colourOf = (from: DateTime, to: DateTime) => {
      const share = (costAmountGBP * to.diff(from).as("days")) / 365;
      const ratio = spentBetween(meter, fuel, from, to) / share;
      if (ratio > 1.1) return "RED";
      return ratio > 0.95 ? "AMBER" : "GREEN";
    };
    const currentOf = (unit: "day" | "week" | "month") => colourOf(now.startOf(unit), now.endOf(unit));
    const lastOf = (unit: "day" | "week" | "month") => {
      const last = now.minus({ [unit]: 1 });
      return colourOf(last.startOf(unit), last.endOf(unit));
    };
    const lastMth = lastOf("month");
    return {
      currDay: currentOf("day"),
      yesterDay: lastOf("day"),
      currWeek: currentOf("week"),
      lastWeek: lastOf("week"),
      currMth: currentOf("month"),
      lastMth,
      // A month tells enough of how the year goes. In January there is only the present one.
      thisYear: now.month === 1 ? currentOf("month") : lastMth,
      elementValidity: "VALID",
      lastUpdated,
    };
  }

  /** A budget that was asked for holds a minute later. */
  function settleBudget({ [BUDGET]: held }: Attributes): Budget | undefined {
    const budget = held as Budget | undefined;
    const { costAmountGBPTarget: target, budgetTargetToC: since = 0 } = budget ?? {};
    if (!budget || target === undefined || simulated.now() - since < MINUTE) return budget;
    if (budget.elementValidity === "VALID" && budget.costAmountGBP === target) return budget;
    const seconds = Math.floor(simulated.now() / SECOND);
    return {
      ...budget,
      costAmountGBP: target,
      elementValidity: "VALID",
      budgetToC: seconds,
      lastUpdated: seconds,
    };
  }

  function reportOf(meter: Node, fuel: Fuel): void {
    const budget = settleBudget(attributesOf(meter));
    const now = timeOf(meter);
    const [day, week, month] = (["day", "week", "month"] as const).map((unit) => {
      let [energy, cost] = [0, 0];
      for (const hour of hoursOf(meter, fuel, now.startOf(unit), now)) {
        energy += hour.energy;
        cost += hour.cost;
      }
      return { energy, cost: Math.round(cost / 100) };
    });
    simulated.graph.report(
      meter.id,
      toReport({
        [POWER]: powerOf(meter, fuel),
        "smart_meter_v1.costsThisPeriod": { day: day?.cost, week: week?.cost, month: month?.cost },
        "smart_meter_v1.energyThisPeriod": { day: day?.energy, week: week?.energy, month: month?.energy },
        ...(budget && { [BUDGET]: budget, [COLOURS]: judge(meter, fuel, budget) }),
      }),
    );
    // Also a meter whose power hasn't changed has reported.
    for (const attribute of meter.featureAttributes) {
      if (attribute.attribute === "activePower") attribute.reportReceivedTime = simulated.now();
    }
  }

  function notePlugs(before: number, now: number): void {
    if (now <= before || now - before > LONGEST_STEP) return;
    for (const { id } of simulated.homes) {
      const key = `${id} ${Math.floor(now / HOUR) * HOUR}`;
      plugUse.set(key, (plugUse.get(key) ?? 0) + (plugPower(id) * (now - before)) / HOUR);
    }
  }

  return {
    findMeter,
    measure,

    /** Has the meters report what there is to tell. */
    live(): void {
      const now = simulated.now();
      if (now < livedUntil) plugUse = new Map();
      notePlugs(livedUntil, now);
      livedUntil = now;
      for (const meter of simulated.graph.all()) {
        const fuel = fuelOf(meter);
        if (!fuel) continue;
        const last = reportedAt.get(meter);
        const isBudgetDue = settleBudget(attributesOf(meter)) !== attributesOf(meter)[BUDGET];
        if (last !== undefined && Math.abs(now - last) < intervals[fuel] && !isBudgetDue) continue;
        reportedAt.set(meter, now);
        reportOf(meter, fuel);
      }
    },

    /** What the user wants to spend in a year, in pounds. */
    setBudget(meter: Node, fuel: Fuel, cost: number): void {
      if (fuelOf(meter) !== fuel) throw new Refusal(400, "MALFORMED_REQUEST");
      const held = attributesOf(meter)[BUDGET] as Budget | undefined;
      const lastUpdated = Math.floor(simulated.now() / SECOND);
      const budget: Budget = {
        budgetToC: 0,
        costAmountGBP: 0,
        elementValidity: "MISSING",
        lastUpdated,
        ...held,
        costAmountGBPTarget: cost,
        budgetTargetToC: simulated.now(),
      };
      simulated.graph.report(meter.id, toReport({ [BUDGET]: budget }));
    },
  };
}
