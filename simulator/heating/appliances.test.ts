/*
 * Checks a heat pump's measurements and a hot water tank's behaviour on a SimulatedHome in memory,
 * without a server. Time moves only as the tests set the clock, so the expected values can be
 * worked out exactly. The tank also needs a call of live after the clock is set, before its
 * attributes are read.
 */
import { DateTime } from "luxon";
import { expect, it } from "vitest";
import { attributesOf } from "../attributes";
import { SimulatedHome } from "../simulated-home";
import { heatPumpMeasurements } from "./heat-pump";
import { CHARGE, SOURCE, TARGET } from "./tank";

const zone = "Europe/London";
const at = (text: string) => DateTime.fromISO(text, { zone });

it("tells the same of a heat pump by hours, days and months, and nothing from before it came", () => {
  const home = new SimulatedHome();
  home.clock.set({ now: at("2026-11-18T12:30").toMillis() });
  const pump = home.graph.get("heat-pump");
  if (!pump) throw new Error("The home has no heat pump");
  // The pump comes in the middle of a day, so October is a month that it has only in part.
  pump.createdOn = at("2026-10-03T15:10").toMillis();
  const { measure } = heatPumpMeasurements(home);
  const read = (from: string, parts: string) => {
    const start = at(from);
    const period = `from=${start.toSeconds()}&to=${start.endOf("month").toSeconds()}`;
    return measure(pump, new URLSearchParams(`${period}&${parts}`)) as unknown as Record<
      string,
      Record<string, number>
    >;
  };
  const sums = ["unit=hour", "unit=hour&rate=24", "unit=month"].map((parts) =>
    Object.values(read("2026-10-01", parts).energy_used ?? {}).reduce((sum, value) => sum + value, 0),
  );
  // Rules out that the sums below agree because they are all 0.
  expect(sums[0]).toBeGreaterThan(100);
  for (const sum of sums) expect(Math.abs(sum - (sums[0] ?? 0))).toBeLessThan(2);
  const november = Object.keys(read("2026-11-01", "unit=hour").outdoor_temperature ?? {});
  // 17 full days and the 13 hours that have begun by 12:30 on the 18th make 421 values.
  expect(november).toHaveLength(17 * 24 + 13);
  // September ends before the pump came, so asking for it throws.
  expect(() => read("2026-09-01", "unit=hour")).toThrow();
});

it.each([
  ["heats towards the target of its schedule", {}, "12:20", [75, 80, "SCHEDULE"]],
  ["boosts beyond that", { [TARGET]: 90, [SOURCE]: "BOOST" }, "12:40", [85, 90, "BOOST"]],
  ["ends a boost at its target", { [TARGET]: 70, [SOURCE]: "BOOST" }, "12:10", [70, 80, "SCHEDULE"]],
  ["ends a boost with nothing to heat", { [TARGET]: 0, [SOURCE]: "BOOST" }, "12:00", [65, 80, "SCHEDULE"]],
  ["cools by night", { [CHARGE]: 70 }, "23:00", [56.8, 50, "SCHEDULE"]],
])("has a tank that %s", (_, given, later, expected) => {
  const home = new SimulatedHome();
  const setTime = (time: string) => {
    home.clock.set({ now: at(`2026-11-18T${time}`).toMillis() });
    home.live();
  };
  // The home is brought to noon before the tank is changed, so that what follows is counted from
  // there.
  setTime("12:00");
  const tank = home.graph.get("hot-water-tank");
  if (!tank) throw new Error("The home has no tank");
  // The case's own values come last and replace the common ones. From a charge of 65, 20 minutes
  // give 75 and 40 give 85, which is half a point a minute.
  home.change(tank, { [CHARGE]: 65, [TARGET]: 80, [SOURCE]: "SCHEDULE", ...given });
  setTime(later);
  const held = attributesOf(tank);
  // A boost that has reached its target hands back to the schedule: at 12:10 the charge is 70, and
  // the target is 80 again.
  expect([held[CHARGE], held[TARGET], held[SOURCE]]).toEqual(expected);
});
